namespace Kerbstorm;

public sealed class ControlsPage : Page
{
    public ControlsPage() : base(Say("CONTROLS", "REGLER", "عناصر التحكم", "コントロール"))
    {
        Image pie, shade;
        Add(new Column
        {
            Top = 130,
            Left = Space.Edge,
            Right = Space.Edge,
            Gap = 18,
            Children =
            [
                Setting(Icons.Music, Say("Music", "Musik", "الموسيقى", "音楽"), new Switch { IsOn = true }),
                Setting(Icons.Sound, Say("Effects", "Effekte", "المؤثرات", "効果音"), new Switch()),
                Setting(Icons.Gauge, Say("Speed in", "Tempo in", "السرعة", "速度"), new Segments("KM/H", "MPH") { Size = new(220, 56) }),
                new Row { Left = 0, Right = 0, Gap = 18, Children =
                [
                    new DropDown(Say("Two laps", "Zwei Runden", "لفتان", "2周"), Say("Three laps", "Drei Runden", "ثلاث لفات", "3周")) { Width = null },
                    new InputBox { Width = null, Text = Say("Işıl", "Jürgen", "سلمى", "花子") },
                ]},
                new InputBox
                {
                    HasLines = true, Left = 0, Right = 0, Height = 130, Width = null, Style = Style.Body,
                    Hint = Say("What could be better?", "Was könnte besser sein?", "ما الذي يمكن تحسينه؟", "改善してほしい点は？"),
                },
                new Row { Left = 0, Right = 0, Gap = 18, Children =
                [
                    new ProgressBar { Width = null, Value = .62f, Colour = Tone.Coin, Text = $"{Numbers.Write(1240)} / {Numbers.Write(2000)}", Marks = [.25f, .5f, .75f] },
                    new ProgressBar { Width = null, Value = 1, Text = "20/20" },
                ]},
                new Label(Say("Some words are <b>strong</b>, <color=#FFCB1F>yellow</color> or <size=34>large</size>; <s>800</s> <b>600</b> is a price. A long text goes on in the next line.",
                    "Manche Wörter sind <b>fett</b>, <color=#FFCB1F>gelb</color> oder <size=34>groß</size>; <s>800</s> <b>600</b> ist ein Preis. Ein langer Text geht in der nächsten Zeile weiter.",
                    "بعض الكلمات <b>بارزة</b> أو <color=#FFCB1F>صفراء</color> أو <size=34>كبيرة</size>؛ <s>800</s> <b>600</b> هو السعر. النص الطويل يستمر في السطر التالي.",
                    "<b>太い</b>文字、<color=#FFCB1F>黄色い</color>文字、<size=34>大きな</size>文字。<s>800</s> <b>600</b>は値段です。長い文章は次の行に続きます。")) { Wraps = true, Left = 10, Right = 10, Align = Align.Left },
                new Row { Gap = 24, Children =
                [
                    Gift(), Gift(SKColors.Black), Gift(grey: 1), Gift(Tone.Diamond),
                    pie = new Image(Icons.Wheel) { Size = new(90, 90), FillShape = FillShape.Clock },
                    shade = Gift(SKColors.Black),
                ]},
            ]
        });
        pie.Fill = 0;
        pie.FillTo(.7f, 1);
        shade.TintTo(SKColors.White, 1).BackAndForth();
    }

    static Plate Setting(Icon icon, string name, Element control)
    {
        control.Right = 18;
        return new()
        {
            Left = 0,
            Right = 0,
            Height = 76,
            Children =
            [
                new Image(icon) { Left = 18, Size = new(46, 46) },
                new Label(name) { Left = 86, Width = 260, Align = Align.Left, Style = Style.Strong },
                control,
            ]
        };
    }

    static Image Gift(SKColor? tint = null, float grey = 0) => new(Icons.Gift) { Size = new(90, 90), Tint = tint ?? SKColors.White, Grey = grey };
}
