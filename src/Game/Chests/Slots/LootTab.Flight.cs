namespace Kerbstorm;

/// <summary>A new chest flies into its slot.</summary>
partial class LootTab
{
    const float FlyingWidth = 280, ScaleInSlot = .36f;

    /// <summary>Also raised when the row is hidden before the chest has landed.</summary>
    public static Action? OnWelcomeChestAnimationCompleted;

    Element? flying;

    public bool IsChestFlying => flying != null;

    public bool IsWelcomeChestFlying { get; private set; }

    IEnumerator<Wait> Fly(StarLoot chest)
    {
        var slot = slots[chest.index];
        slots.ForEach(each => each.Interactable = false);
        IsWelcomeChestFlying = chest.IsWelcomeChest;
        flying = MenuController.Instance.flyInLayer.Add(FlyingChest(chest.lootData.ChestType));
        if (chest.IsWelcomeChest)
        {
            yield return Run(ShowOff(flying));
            flying.ScaleTo(ScaleInSlot, .75f);
            yield return flying.JumpTo(slot.Place, 140, .75f).Ease(Ease.InQuad);
        }
        else
        {
            flying.Place = MenuController.Instance.playScreen.regimeSelect.StarChest.chestImage.Place;
            flying.Scale = new(.27f);
            Cue.Play("lane_change");
            Tween.Sequence(flying.ScaleTo(.8f, .5f), flying.ScaleTo(ScaleInSlot, .5f).Ease(Ease.InQuad));
            yield return flying.JumpTo(slot.Place, 380, 1).Ease(Ease.Linear);
        }
        SetLootTab();
        slot.Celebrate();
        EndFlight();
    }

    static IEnumerator<Wait> ShowOff(Element chest)
    {
        var name = chest.Add(new TitleSlab(MenuWords.Word("Chest_WelcomeTitle")) { Bottom = -84, Width = 460 });
        chest.Scale = default;
        yield return .45f;
        Cue.Play("level_up");
        yield return chest.ScaleTo(1.2f, .5f).Ease(Ease.OutBounce);
        yield return .9f;
        name.ScaleTo(0, Motion.PopupOut);
    }

    void EndFlight()
    {
        flying?.Destroy();
        flying = null;
        if (!IsWelcomeChestFlying)
            return;
        IsWelcomeChestFlying = false;
        OnWelcomeChestAnimationCompleted.SafeInvoke();
    }

    static Element FlyingChest(ChestType kind) => new("FlyingChest")
    {
        Size = new(FlyingWidth, FlyingWidth * .92f),
        Anchor = new(.5f, .44f),
        Children = [new Sunburst { Size = new(FlyingWidth * 2.4f) }, new Image(Chests.Picture(kind)), new Glints()],
    };
}
