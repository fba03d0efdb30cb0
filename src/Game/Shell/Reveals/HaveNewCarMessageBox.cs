namespace Kerbstorm;

/// <summary>A car has become the player's, or better. For the first one Oblera has a word to say.</summary>
public sealed class HaveNewCarMessageBox : Popup
{
    public const string Path = "Popups/NotifyPopups/HaveNewCarMessageBox";
    public const string RarityPictures = "Sprites/NewCarRarity/";
    const string Notice = GameData.ObleraNewCarDropChestNotificationId;

    public bool dontShowTutorial;

    NewCarReveal stage = null!;

    public string newCarId { get; private set; } = "";
    public Button lootDoneButton => stage.Done;

    /// <param name="levelBefore">0: the car is new.</param>
    public void SetHaveNewCarMessageBox(string carId, int levelBefore = 0)
    {
        newCarId = carId;
        var record = PlayerProfile.GetPlayerCarData(carId);
        var car = ShownCars.Of(GameData.GetCar(carId), record.carLevel);
        car = car with { Picture = MenuCar.Picture(record), Figures = car.Figures[..2] };
        var seal = Assets.Find<Picture>(RarityPictures + car.Rarity);
        stage = Add(new NewCarReveal(car, seal, levelBefore, record.CarLevelView) { HoldsDone = true, Revealed = ActivateDoneButton });
        stage.Done.Pressed = OnPressedOk;
    }

    public void ActivateDoneButton()
    {
        if (dontShowTutorial || PlayerProfile.IsObleraCompletedNotification(Notice))
        {
            dontShowTutorial = false;
            lootDoneButton.Active = true;
            return;
        }
        var guide = ObleraNotificationManager.Instance;
        guide.completed = WhileAlive(PointAtDone);
        guide.ShowWithDelay(Notice, .3f);
    }

    public void OnPressedOk() => Close();

    void PointAtDone()
    {
        lootDoneButton.Active = true;
        lootDoneButton.Add(new TutorialHand { Target = lootDoneButton, Active = true });
    }
}
