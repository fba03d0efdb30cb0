namespace Kerbstorm;

/// <summary>A card that shows one reward. It grants nothing: that is the work of whoever shows it.</summary>
public abstract class LootCardView : Element
{
    public static readonly Vector2 UsualSize = new(208, 296);

    public readonly HaulCard Front = new();
    /// <summary>Both hang below the card, and are hidden until its owner shows one.</summary>
    public readonly Button claimButton, watchAddButton;
    public bool isCompleted, IsClaimed, isAd;

    protected readonly CardBack back = new() { Active = false };

    readonly Element body;
    HiddenCard? hidden;
    Tween? yoyoAnimation;

    protected LootCardView()
    {
        Size = UsualSize;
        Children =
        [
            body = new Element { Children = [back, Front] },
            claimButton = ButtonBelow("Claim", ButtonKind.Primary, null),
            watchAddButton = ButtonBelow("Watch", ButtonKind.Second, MenuIcons.Break),
        ];
        claimButton.Pressed = OnPressedClaim;
    }

    public bool IsFaceUp
    {
        get => Front.Active;
        set
        {
            Front.Active = value;
            (hidden ?? (Element)back).Active = !value;
        }
    }

    /// <summary>It lies face down until a sponsor break is watched.</summary>
    public bool WaitsForBreak => hidden != null && !IsClaimed;

    /// <summary>Larger than usual, and still sharp. It sets the size too.</summary>
    public float Zoom
    {
        set
        {
            Size = UsualSize * value;
            Front.Zoom = value;
            hidden?.Zoom = value;
        }
    }

    public void OnPressedClaim() => IsClaimed = true;

    public void StartYoyoAnimation() =>
        yoyoAnimation = body.ScaleTo(1.03f, Motion.Breathe / 2).Ease(Ease.InOutSine).BackAndForth();

    public void StopYoyoAnimation()
    {
        yoyoAnimation?.Stop();
        body.Scale = Vector2.One;
    }

    /// <summary>Face down, with room for the button for the break on its back.</summary>
    public void HideBehindBreak()
    {
        back.Active = false;
        isAd = true;
        hidden = body.Add(new HiddenCard(watchAddButton));
        IsFaceUp = false;
    }

    public void OfferBreak()
    {
        watchAddButton.Active = true;
        watchAddButton.PopUp();
    }

    /// <summary>Turns on its edge and comes back with its face up.</summary>
    /// <param name="sound">In place of the usual one.</param>
    public Tween TurnUp(float seconds = Motion.CardFlip, Action? sound = null) => Tween.Sequence(
        body.TiltTo(new(0, 90), seconds / 2).Ease(Ease.InQuad).OnDone(ShowFace + (sound ?? Rustle)),
        body.TiltTo(default, seconds / 2));

    /// <summary>A whole turn, and a tick where its button was.</summary>
    public void ShowClaimed()
    {
        StopYoyoAnimation();
        claimButton.Active = watchAddButton.Active = false;
        body.TiltBy(new(0, 360), Motion.CardFlip * 2).Ease(Ease.OutCubic);
        body.Punch(.14f, Motion.CardFlip * 2, swings: 1);
        Add(new Glints());
        Add(new DoneMark(MenuWords.Word("Card_Taken")) { Left = 8, Right = 8, Bottom = -92, Height = 72 }).PopUp();
        Cue.Play("star");
    }

    /// <summary>Ends whatever it was doing, and lies at its usual size with its face up if it may.</summary>
    public void LieFlat()
    {
        Tween.StopAll(this);
        Tween.StopAll(body);
        Zoom = 1;
        Top = null;
        Offset = default;
        Active = true;
        IsFaceUp = !WaitsForBreak;
        body.Tilt = default;
        body.Scale = Vector2.One;
    }

    void ShowFace() => IsFaceUp = true;

    static void Rustle() => Cue.Play("card_turn");

    static Button ButtonBelow(string key, ButtonKind kind, Picture? icon) => new("Interface", key)
    {
        Left = 8,
        Right = 8,
        Width = null,
        Bottom = -96,
        Height = 80,
        Kind = kind,
        Icon = icon,
        CostsTime = icon == MenuIcons.Break, // also where it is too small for its sign
        ComesUnasked = icon == MenuIcons.Break,
        Active = false,
    };
}
