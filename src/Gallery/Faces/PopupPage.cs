namespace Kerbstorm;

public sealed class PopupPage : Page
{
    public PopupPage() : base("") => Add(new Element
    {
        Children =
        [
            new Veil(),
            new Panel(Say("SETTINGS", "OPTIONEN", "الإعدادات", "設定")) { Size = new(640, 900), Closed = Destroy, Children =
            [
                new Label(Say("LANGUAGE", "SPRACHE", "اللغة", "言語"))
                {
                    Left = 28, Top = 64, Style = Style.Label, Colour = Tone.TextSoft, Align = Align.Left, Height = 34, Width = 400,
                },
                new Grid { Left = 22, Right = 22, Top = 108, Columns = 2, RowHeight = 64, Gap = 10, Children =
                [
                    .. Texts.Languages.Select(language => new LanguageButton(language, language == Texts.Language)),
                ]},
                new Bubble(Say("Win three stars to fill this slot.", "Gewinne drei Sterne für diesen Platz.", "اربح ثلاث نجوم لملء هذه الخانة.", "星を3つ集めるとこの枠が埋まります。")) { Bottom = 162, Width = 420 },
                new Row { Bottom = 44, Left = 26, Right = 26, Gap = 16, Children =
                [
                    new Button(Say("FEEDBACK", "FEEDBACK", "ملاحظات", "ご意見")) { Width = null },
                    new Button(Say("CREDITS", "DANKE", "شكر وتقدير", "クレジット")) { Width = null },
                ]},
            ]},
        ]
    });
}
