namespace Kerbstorm;

/// <summary>One place on the grid, and who stands there.</summary>
public sealed class SortRibbon(int pole, float carWidth) : GridPlace(pole, carWidth)
{
    const float PitchStep = .025f;

    public Action<Racer>? OnPressedSortRibbon;
    public Racer? racer;

    public bool unTouchable { get => !Listening; set => Listening = !value; }

    public void SetSortRibbon(Racer shown)
    {
        racer = shown;
        Show(shown.leaderboardRacerInfo.racerName, ShownCars.PictureOf(shown.racerCar));
    }

    public void StartReadyFill()
    {
        racer = null;
        Clear();
    }

    public void SetLevelOfRacerCar(string level) => ShowLevel(LeagueLooks.ShortLevel(level));
    public void CloseStackEarning() => ShowLevel("");

    /// <summary>Each one ticks a little higher.</summary>
    public void SetAsSlotSelected()
    {
        var tick = SoundController.Instance.poleAudioSource;
        Highlight(true);
        tick.Pitch += PitchStep;
        tick.Play();
    }

    public void SetAsSlotNotSelected() => Highlight(false);
    public void SetAsSpeedUp() => ShowArrow(MenuIcons.Faster);
    public void SetAsSpeedDown() => ShowArrow(MenuIcons.Slower);
    public void CloseDownAndUp() => ShowArrow(null);

    protected override void OnPressed()
    {
        if (racer != null)
            OnPressedSortRibbon?.Invoke(racer);
    }
}
