namespace Kerbstorm;

/// <summary>The ring of the wheel's slices, and the light that plays on it.</summary>
public sealed class SpinPopulate : Actor
{
    const float SecondsASlice = .03f, WhileSpinning = .82f, BesideTheWin = .55f;

    static readonly (SKColor Colour, SKColor Deep) Jackpot = (Tone.Hex(0xFFC61F), Tone.Hex(0xE2560B));
    static readonly (SKColor Colour, SKColor Deep)[] Colours =
    [
        (Tone.Hex(0x2F86FF), Tone.RareDeep), (Tone.Epic, Tone.EpicDeep), (Tone.Hex(0xFF4571), Tone.Hex(0x9A1650)),
    ];

    public readonly List<SpinRewardGroup> spinRewardGroups = [];

    /// <param name="jackpot">The slice that is golden.</param>
    public SpinPopulate(int jackpot)
    {
        for (int i = 0; i < WheelMeshes.SliceCount; i++)
        {
            var (colour, deep) = i == jackpot ? Jackpot : Colours[i % Colours.Length];
            spinRewardGroups.Add(Add(new SpinRewardGroup(i, colour, deep)));
        }
    }

    /// <summary>The light runs once round the ring, and each gift appears as it passes.</summary>
    public void StartPopulate()
    {
        StopRoutines();
        CloseAll();
        Run(RunRound());
    }

    public void PopupulateWithNoRoutine() => spinRewardGroups.ForEach(Reveal);

    public void CloseAll()
    {
        foreach (var group in spinRewardGroups)
            group.rewardCanvas.Visible = false;
    }

    /// <summary>So that the one which is lit stands out.</summary>
    public void Dim()
    {
        foreach (var group in spinRewardGroups)
            group.RestBrightness = WhileSpinning;
    }

    /// <summary>All others step back.</summary>
    public void RewardShine(SpinRewardGroup won)
    {
        foreach (var group in spinRewardGroups)
        {
            group.RestBrightness = BesideTheWin;
            group.rewardCanvas.IsWon = group == won;
            group.rewardCanvas.Opacity = group == won ? 1 : .5f;
        }
    }

    public void ResetSpinColors()
    {
        foreach (var group in spinRewardGroups)
            group.ResetGroup();
    }

    IEnumerator<Wait> RunRound()
    {
        foreach (var group in spinRewardGroups)
        {
            Reveal(group);
            yield return SecondsASlice;
        }
    }

    static void Reveal(SpinRewardGroup group)
    {
        group.rewardCanvas.Visible = true;
        group.Flash();
    }
}
