namespace Kerbstorm;

/// <summary>Lets the waiting stars fly into the star chest, and hands each to the player when it has landed.</summary>
public sealed class StarGiftView : Element
{
    const int StarsOfAChest = 3;
    const float Rise = 170;

    public MessageEvent? MessageEvent;

    /// <summary>Set by the chest screen.</summary>
    public bool lootCollected;

    static RegimeSelect Hub => MenuController.Instance.playScreen.regimeSelect;

    public StarChest StarChest => Hub.StarChest;

    protected override void OnShown() => Run(Collect());

    protected override void OnHidden()
    {
        DestroyChildren();
        MessageEvent?.completed = true;
    }

    IEnumerator<Wait> Collect()
    {
        while (PlayerProfile.MemoryStar > 0)
        {
            if (Hub.IsShown)
                yield return Run(FlyToTheChest());
            yield return Run(FillMeter());
            yield return .5f;
        }
        yield return .3f;
        Active = false;
    }

    IEnumerator<Wait> FlyToTheChest()
    {
        var star = Add(new Image(Icons.Star) { Size = new(110, 110), Scale = new(.35f) });
        star.Place = Hub.CollectablesView.TakeStar(PlayerProfile.MemoryStar - 1);
        star.ScaleTo(1, .25f);
        star.TurnTo(-40, .25f);
        yield return star.MoveTo(star.Place - new Vector2(0, Rise), .25f).Ease(Ease.InCirc);
        star.TurnTo(0, .2f);
        star.ScaleTo(.2f, .25f).Ease(Ease.InQuad);
        yield return star.MoveTo(StarChest.chestImage.Place, .25f);
        star.Destroy();
        Add(new LandingSpark(StarChest.chestImage.Place, Icons.Butter));
        Cue.Play("star");
    }

    IEnumerator<Wait> FillMeter()
    {
        int filled = PlayerProfile.Star % StarsOfAChest + 1;
        StarChest.SetValue(filled);
        yield return .2f;
        if (filled == StarsOfAChest)
        {
            Cue.Play("chest_open");
            yield return .8f;
        }
        PlayerProfile.Star++;
        PlayerProfile.MemoryStartWithNoMessage(PlayerProfile.MemoryStar - 1);
        if (filled != StarsOfAChest)
            yield break;
        StarChest.SetValue(0);
        yield return .25f;
    }
}
