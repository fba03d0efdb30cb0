namespace Kerbstorm;

/// <summary>Where a reward appears before it flies: a glow, its amount, and its icons.</summary>
public sealed class VisualRewardView : Element
{
    public readonly visualRewardType rewardType;
    public readonly Lettering amountText = new("", Style.Hero) { Top = 250, Size = new(520, 110) };

    readonly Halo halo;

    public VisualRewardView(visualRewardType type)
    {
        rewardType = type;
        Size = new(520, 360);
        Anchor = new(.5f, .48f);
        amountText.Colour = type is visualRewardType.Coin or visualRewardType.Key ? Icons.Butter : Tone.Text;
        Children = [halo = new Halo(Colour) { Size = new(832, 720) }, amountText];
    }

    public SKColor Colour => rewardType switch
    {
        visualRewardType.Coin or visualRewardType.Star or visualRewardType.Key => Tone.Action,
        visualRewardType.Diamond => Tone.Of(Rarity.Rare),
        _ => Tone.Of(Rarity.Epic),
    };

    Picture OwnPicture => rewardType switch
    {
        visualRewardType.Coin => Icons.Coin,
        visualRewardType.Diamond => Icons.Diamond,
        visualRewardType.Star => Icons.Star,
        visualRewardType.Key => Icons.Key,
        visualRewardType.InstantBooster => PackArt.Tins[0],
        visualRewardType.PerfectLaunch => PackArt.StartLamps[0],
        _ => Icons.Cards,
    };

    /// <summary>In its middle, and still without size.</summary>
    public Image AddIcon(Vector2 size, Picture? picture = null) =>
        Add(new Image(picture ?? OwnPicture) { Size = size, Scale = default, Anchor = new(.5f, .4f) });

    public void DimAfter(float seconds) => halo.FadeTo(0, .3f).Delay(seconds);
}
