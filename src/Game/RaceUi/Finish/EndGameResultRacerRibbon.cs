namespace Kerbstorm;

/// <summary>One row of a league's result: place, flag, name, times and prize.</summary>
public class EndGameResultRacerRibbon : Element
{
    public readonly Plate ribbonBG;
    public readonly Image flagImage;
    /// <summary>A medal for each of the first places.</summary>
    public readonly List<Image> poleImages = [Medal(Tone.Coin), Medal(Tone.TextSoft), Medal(Tone.Legend)];
    public readonly List<Image> starImages = [];
    /// <summary>Name, time of the league, place, time of the last race, prize.</summary>
    public readonly Label raceNameText, raceXpText, orderText, gainedXpText, coinText;
    public readonly Element reward, starsParent;
    /// <summary>The prize is written; a bonus may be counted onto it.</summary>
    public bool completedAnimiationText;

    public EndGameResultRacerRibbon()
    {
        Size = new(660, 76);
        Children =
        [
            ribbonBG = new Plate(Surface.Row),
            .. poleImages,
            orderText = new Lettering("", Style.Heading) { Left = 16, Width = 48 },
            flagImage = new Image { Left = 80, Size = new(42, 30) },
            raceNameText = new Label { Left = 136, Width = 170, Style = Style.Strong, Align = Align.Left, Literal = true },
            raceXpText = new Label { Left = 316, Width = 120, Top = 6, Style = Style.Strong },
            gainedXpText = new Label { Left = 316, Width = 120, Top = 38, Style = Style.Small, Colour = Tone.TextSoft },
            starsParent = new Row { Right = 130 },
            reward = new Row { Right = 16, Gap = 6, Active = false, Children =
            [
                new Image(Icons.Coin) { Size = new(30, 30) },
                coinText = new Label { Style = Style.Strong },
            ]},
        ];
    }

    public IEnumerator<Wait> MakeCoinAnim(int extraCoin)
    {
        yield return Wait.Until(() => completedAnimiationText);
        coinText.CountTo((int.TryParse(coinText.Text, out int prize) ? prize : 0) + extraCoin, Motion.Count);
    }

    public void MakeCoinCrossAnimation(int extraCoin) => Run(MakeCoinAnim(extraCoin));

    public void SetStars(int starCount)
    {
        for (int i = 0; i < starCount; i++)
            starImages.Add(starsParent.Add(new Image(Icons.Star) { Size = new(28, 28) }));
    }

    static Image Medal(SKColor metal) =>
        new(new Painting((canvas, area) => Pieces.Medal(canvas, area, metal))) { Left = 16, Size = new(48, 48), Active = false };
}
