namespace Kerbstorm;

partial class DepartureTimerBar
{
    const float Corner = 24, Lip = 10;

    public readonly ProgressBar PowerBarMask;
    public readonly Element perfectLaunctButtonParent;
    public readonly Pressable perfectLauncStartButton;
    /// <summary>The lamp with its glass and its flame, and the fill of the whole button.</summary>
    public readonly Element perfectLaunchImage;
    public readonly Image perfectLaunchImageBG, perfectLaunchFire, perfectLaunchMainBG;
    public readonly SKColor bgActiveColor = Tone.Positive;
    public readonly Badge perfectLaunchAmountText;
    /// <summary>When to press, and the two reasons why a press does nothing.</summary>
    public readonly Lettering goText, perfectNoText, perfectNoReadyText;
    public readonly PerfectInfoButton toolTipButton;
    public readonly PerfectLaunchAnim departureInfoText;

    readonly AudioSource refused = RaceControls.Sound("refused");

    public DepartureTimerBar()
    {
        KeepsDirection = true;
        Components = [refused];
        Children =
        [
            PowerBarMask = new ProgressBar { Bottom = 176, Size = new(240, 24), Colour = Tone.Legend, Marks = [(float)RevUpTo], Active = false },
            perfectLaunctButtonParent = new Element { Bottom = 206, Size = new(320, 124), Components = [new PopIn()], Children =
            [
                perfectLauncStartButton = new Pressable { Shortcut = Key.Space, Quiet = true, Pressed = OnPressedDepartureButton, Children =
                [
                    new Image(new Painting((canvas, area) => Pieces.Raised(canvas, area, Surface.Panel, Corner, Depth.Lean, Lip))),
                    perfectLaunchMainBG = new Image(new Painting(PaintFace)) { Left = -12, Right = -12, Fill = 0 },
                    perfectLaunchImage = new Element { Left = 22, Top = 17, Size = new(80, 80), Children =
                    [
                        perfectLaunchImageBG = new Image(new Sticker("launch lamp", PaintLamp)) { Tint = Tone.Off },
                        new Image(Icons.Flame.In(Tone.Well)) { Size = new(48, 48) },
                        perfectLaunchFire = new Image(Icons.Flame) { Size = new(48, 48), Fill = 0, FillShape = FillShape.Bottom },
                    ]},
                    new Lettering(RaceControls.Text("Launch"), Style.Title with { Size = 42 }) { Left = 120, Right = 18, Top = 6 },
                    new KeyCap(RaceControls.Text("Key_Space")) { Anchor = new(.65f, 0), Top = 66 },
                    perfectLaunchAmountText = new Badge { Top = -14, Right = -14, IsGood = true },
                ]},
                goText = new Lettering(RaceControls.Text("Launch_Wait"), Style.Heading) { Top = -56, Width = 400 },
                perfectNoText = Refusal("Launch_None"),
                perfectNoReadyText = Refusal("Launch_TooEarly"),
                toolTipButton = new PerfectInfoButton { Left = -96 },
            ]},
            departureInfoText = new PerfectLaunchAnim { Bottom = 190, Active = false },
        ];
    }

    static Lettering Refusal(string key) => new(RaceControls.Text(key), Style.Heading) { Top = -104, Width = 600, Colour = Tone.Action, Active = false };

    void PaintFace(SKCanvas canvas, SKRect area)
    {
        var surface = PlayerProfile.PerfectLaunchBoosterCount <= 0 ? Surface.Off : windowOpen ? Surface.Action : Surface.Second;
        Pieces.Raised(canvas, area with { Left = area.Left + 12, Right = area.Right - 12 }, surface, Corner, Depth.Lean, Lip, drop: false);
    }

    static void PaintLamp(SKCanvas canvas, SKRect area)
    {
        canvas.DrawCircle(area.MidX, area.MidY, area.Width / 2, Brush.Fill(Tone.Ink));
        canvas.DrawCircle(area.MidX, area.MidY, area.Width / 2 - 5, Brush.Fill(SKColors.White));
    }
}
