namespace Kerbstorm;

/// <summary>One of the guide's tips, drawn at random.</summary>
public sealed class GameTips : Element
{
    protected override void OnCreated()
    {
        int count = GameData.GetGameTips().texts.Count;
        int index = count == 0 ? 0 : Dice.Roll(0, count - 1);
        var label = new SpechLabel { isGameTipText = true };
        label.SetSpechLabel(GameData.GetObleraBossData().headSprite, Texts.Find("GameTips", $"GameTips_{index}"));
        Add(label);
    }
}
