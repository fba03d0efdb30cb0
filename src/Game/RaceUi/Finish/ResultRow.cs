namespace Kerbstorm;

/// <summary>One racer in the list of the result. The player's row is bright and says so.</summary>
public class ResultRow : Plate
{
    public readonly CarStatistic Racer;
    public readonly Label PlaceText, TimeText;

    readonly SKColor soft;
    int place;

    public ResultRow(CarStatistic statistic, float height)
    {
        Racer = statistic;
        var racer = GameController.RacerOf(statistic.Car);
        bool isPlayer = statistic.Car == GameController.PlayerCar;
        var ink = isPlayer ? Tone.Ink : Tone.Text;
        soft = isPlayer ? Tone.Ink.Fade(.75f) : Tone.TextSoft;
        Surface = isPlayer ? Kerbstorm.Surface.Action : Kerbstorm.Surface.Row;
        Left = 0;
        Right = 0;
        Height = height;
        Radius = 14;
        string car = GameData.FindCar(racer.racerCar.racerCarId)!.CarName;
        float middle = height / 2 - 2, letters = height < 66 ? 23 : 27;
        Children =
        [
            new Image(new Painting(Medal)) { Left = 16, Top = middle - 20, Size = new(44, 40) },
            PlaceText = new Label { Left = 16, Top = middle - 20, Size = new(44, 40), Style = Style.Label with { Size = 30 } },
            new Image(GameData.GetFlagSprite(racer.leaderboardRacerInfo.flag)) { Left = 78, Top = middle - 15, Size = new(44, 30) },
            new Label(statistic.PlayerName)
            {
                Literal = true, Left = 138, Top = middle - letters, Size = new(250, letters), Align = Align.Left,
                Style = Style.Strong with { Size = letters }, Colour = ink,
            },
            new Label(car) { Left = 138, Top = middle + 1, Size = new(250, letters - 2), Align = Align.Left, Style = Style.Small, Colour = soft },
            TimeText = new Label { Right = 24, Top = middle - 20, Size = new(150, 40), Align = Align.Right, Style = Style.Number, Colour = ink },
        ];
        if (isPlayer)
            Add(new Label(Hud.Table, "Result_You") { Right = 180, Top = middle - 20, Size = new(76, 40), Style = Style.Label, Colour = soft });
    }

    public void Show(int newPlace, string time)
    {
        place = newPlace;
        PlaceText.Text = place.ToString();
        PlaceText.Colour = place <= Tone.Medals.Length ? Tone.Ink : soft;
        TimeText.Text = time;
    }

    void Medal(SKCanvas canvas, SKRect area)
    {
        if (place <= Tone.Medals.Length)
            Pieces.Medal(canvas, area, Tone.Medals[place - 1]);
    }
}
