namespace Kerbstorm;

/// <summary>Turns the combo points of a league into a multiplier, and that into coins.</summary>
public sealed class ComboResultView : ComboLadder
{
    const float StepSeconds = .4f, CountSeconds = 2, TickEvery = .08f;

    static readonly int[] stepsOfOneRace = [15, 25, 35, 50], stepsOfASeries = [25, 50, 100, 150];

    readonly AudioSource comboSound = new() { Group = Sound.Interface };

    public ComboResultView() => Components = [comboSound, new PopIn()];

    public Label coinCross => Coins;

    /// <summary>From 1 to 5.</summary>
    public static int GetCoinCross(int raceCount, int racerScore) =>
        1 + (raceCount > 1 ? stepsOfASeries : stepsOfOneRace).Count(needed => racerScore >= needed);

    /// <summary>The first step brings none.</summary>
    public static int CoinsFor(int raceCount, int racerScore, int baseCoinAmount) =>
        GetCoinCross(raceCount, racerScore) is > 1 and var multiplier ? multiplier * baseCoinAmount : 0;

    /// <param name="completed">Called when the coins begin to count.</param>
    public void SetComboResultView(int raceCount, int racerScore, int baseCoinAmount, Action? completed) =>
        Run(Play(GetCoinCross(raceCount, racerScore), CoinsFor(raceCount, racerScore, baseCoinAmount), completed));

    IEnumerator<Wait> Play(int multiplier, int coins, Action? completed)
    {
        if (GameUiController.Instance?.totalComboView is { } points)
            yield return Run(TakePoints(points));
        Purse.Active = true;
        Purse.PopUp();
        for (int step = 0; step < multiplier; step++)
            yield return Run(Climb(step, isLast: step == multiplier - 1));
        completed.SafeInvoke();
        if (coins > 0)
            yield return Run(Count(coins));
    }

    /// <summary>The counter of the race leaves its panel, which the finish has hidden, and pours its points into the bar.</summary>
    IEnumerator<Wait> TakePoints(TotalComboView points)
    {
        Add(points);
        points.Top = 16;
        points.Opacity = 1;
        points.Listening = false;
        points.infoParent.Active = false;
        points.Active = true;
        yield return Motion.PopupIn;
        bool isPoured = false;
        var aboveTheBar = Add(new Element { Left = 380, Top = 34, Size = default });
        points.MakeValueTextHere(aboveTheBar, () => isPoured = true);
        yield return Wait.Until(() => isPoured);
        points.Active = false;
    }

    IEnumerator<Wait> Climb(int step, bool isLast)
    {
        yield return Bar.FillTo(step / (Steps - 1f), StepSeconds);
        if (step > 0)
        {
            Marks[step].IsReached = true;
            comboSound.Pitch = 1.1f + step / 10f;
            comboSound.PlayOneShot(SoundBank.Find("trophy_tick"));
        }
        if (isLast)
            Bar.FillTo((step + 1f) / Steps, .3f);
        yield return Marks[step].Punch(isLast ? .7f : .4f, StepSeconds, swings: 3);
        if (isLast)
            Marks[step].ScaleTo(1.25f, .2f);
        else
            yield return .2f;
    }

    IEnumerator<Wait> Count(int coins)
    {
        var counting = coinCross.CountTo(coins, CountSeconds);
        while (!counting.Ended)
        {
            Cue.Play("cash_tick", .5f);
            yield return TickEvery;
        }
        Cue.Play("coin_gain");
        coinCross.Punch(.4f, StepSeconds, swings: 3);
    }
}
