namespace Kerbstorm;

/// <summary>One row of a league's result: place, flag, name, times and prize.</summary>
public class EndGameResultRacerRibbon(string name, Picture? flag, bool isPlayer) : StandingRow(name, flag, isPlayer)
{
    public readonly List<Image> starImages = [];

    /// <summary>The prize is written; a bonus may be counted onto it.</summary>
    public bool completedAnimiationText;

    /// <summary>The time of the league.</summary>
    public Label raceXpText => Total;
    /// <summary>The time of the last race.</summary>
    public Label gainedXpText => Gain;
    public Label coinText => Coins;

    public IEnumerator<Wait> MakeCoinAnim(int extraCoin)
    {
        yield return Wait.Until(() => completedAnimiationText);
        if (extraCoin == 0)
            yield break;
        int prize = Numbers.TryRead(coinText.Text, out int written) ? written : 0;
        Prize.Active = true;
        yield return coinText.CountTo(prize + extraCoin, Motion.Count);
        Prize.Punch(.3f, .3f, swings: 1);
    }

    public void MakeCoinCrossAnimation(int extraCoin) => Run(MakeCoinAnim(extraCoin));

    /// <summary>The page is left, maybe before the bonus has been counted.</summary>
    public void EndCount(int coins)
    {
        StopRoutines();
        Tween.StopAll(coinText);
        ShowPrize(coins);
    }

    public void SetStars(int starCount)
    {
        for (int i = 0; i < starCount; i++)
            starImages.Add(Prize.Insert(new Image(Icons.Star) { Size = new(28) }, 0));
    }
}
