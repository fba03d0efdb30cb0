using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>A small card of one of the player's cars. Its button turns it from its record to its figures and back.</summary>
public sealed class CarUI : Plate
{
    public readonly Image carImage;
    public readonly Column carInfo = Lines(), carSpecific = Lines();
    public readonly IconButton infoButton = new(MenuIcons.Info) { Top = 14, Right = 14 };

    public CarUI(PlayerCarData car) : base(Kerbstorm.Surface.Panel)
    {
        var shown = ShownCars.Of(car);
        Size = new(460, 520);
        Children =
        [
            new Label(shown.Name) { Top = 24, Left = 96, Right = 96, Height = 56, Style = Style.Heading },
            carImage = new Image(shown.Picture) { Top = 90, Size = new(380, 220) },
            carInfo,
            carSpecific,
            infoButton,
        ];
        carInfo.Add(Line(Word("CarCard_Level"), $"{car.CarLevelView}"));
        carInfo.Add(Line(Word("CarCard_Won"), $"{car.carWon}"));
        carInfo.Add(Line(Word("CarCard_Lost"), $"{car.carLost}"));
        foreach (var figure in shown.Figures)
            carSpecific.Add(Line(figure.Name, figure.Value));
        infoButton.Pressed = OnPressedInfoButton;
    }

    protected override void OnShown()
    {
        carInfo.Active = true;
        carSpecific.Active = false;
    }

    public void OnPressedInfoButton()
    {
        carInfo.Active = !carInfo.Active;
        carSpecific.Active = !carInfo.Active;
    }

    public void SetViewAsLock() => carImage.Tint = SKColors.Gray;
    public void SetAsViewAsUnLock() => carImage.Tint = SKColors.White;

    static Column Lines() => new() { Left = 40, Right = 40, Top = 326, Gap = 6 };

    static Element Line(string name, string value) => new()
    {
        Height = 48,
        Children =
        [
            new Label(name) { Left = 0, Style = Style.Strong, Colour = Tone.TextSoft },
            new Label(value) { Right = 0, Style = Style.Heading },
        ],
    };
}
