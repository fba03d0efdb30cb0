namespace Kerbstorm;

/// <summary>The lucky wheel with a made-up player. Its pedal works.</summary>
public sealed class WheelStudy : Element
{
    const float FullSpeed = 270;
    const int Jackpot = 6;

    readonly WheelStage stage;
    readonly WheelShow show;
    readonly SampleFrame frame = new(ground: new Element()) { Back = () => { } };

    public WheelStudy(SceneObject scene)
    {
        stage = scene.Add(new WheelStage(CarBodyModel.Of(GameData.GetCar("s_9")), CarShapes.Get("s_9"), Jackpot) { Yaw = 236 });
        Children = [show = new WheelShow(stage, GameData.WheelGifts.Select(SamplePrizes.Of)), frame];
        show.ShowsPedal = true;
        show.Hint.Phrase = new("MenuScenePopups", "LuckyWheelPopup_HoldTxt");
        show.Pedal.PointerDown = SpinUp;
        show.Pedal.PointerUp = () => RunOut(Dice.Between(5, 10));
    }

    public void AskPrice()
    {
        show.ShowsPedal = false;
        show.Spin.Price = "10";
        show.FreeIn.Countdown.Text = "17H:42M:8S";
    }

    public void HoldPedal()
    {
        show.Pedal.IsKeptDown = true;
        SpinUp();
    }

    public void StopAt(int slice)
    {
        stage.Yaw = slice * WheelMeshes.SliceDegrees + 186;
        stage.Points = true;
        frame.TopBar.Back.Active = false;
        Win();
    }

    protected override void OnStarted()
    {
        if (!stage.Points)
            show.Populate();
    }

    protected override void OnFrame() => stage.Yaw += stage.Speed * FullSpeed * Time.Delta;

    void SpinUp()
    {
        show.Hint.Phrase = new("MenuScenePopups", "LuckyWheelPopup_HoldTxt_2");
        frame.TopBar.Back.Active = false;
        stage.Points = true;
        stage.StepBack();
        Tween.Value(this, 0, 1, 1, speed => stage.Speed = speed);
    }

    void RunOut(float seconds)
    {
        show.Hint.Active = false;
        Tween.Value(this, 1, 0, seconds, speed => stage.Speed = speed).Ease(Ease.Linear).OnDone(Win);
    }

    void Win() => show.Celebrate(stage.SliceBehindCar);
}
