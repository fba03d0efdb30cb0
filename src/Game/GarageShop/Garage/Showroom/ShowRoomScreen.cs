namespace Kerbstorm;

/// <summary>One car on its stage.</summary>
public partial class ShowRoomScreen : BaseScreen
{
    public BaseScreen? targetScreen;
    public PlayerCarData currentPlayerCarData = new();
    public List<string> selectableCarsIds = [];
    public string selectedFirstCar = "";
    public bool rightLeftButton = true;
    public bool selectedCarTabEnter;
    public Action<PlayerCarData>? OnCarSelected;
    public Action<PlayerCarData>? OnPressedUse;
    public Action<string>? UpdatedCarCard;
    public Action? OnClosed;

    readonly ShowroomFace face = new();

    public Button carLevelUpButton => face.Desk.Upgrade;
    public Button useButton => face.Use;
    public Element selectedCarText => face.InUse;

    public void SetPopupCar(PlayerCarData playerCarData) => currentPlayerCarData = playerCarData;

    public void CheckUseButtonTutorial() { }
}
