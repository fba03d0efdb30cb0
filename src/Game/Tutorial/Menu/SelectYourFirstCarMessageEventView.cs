namespace Kerbstorm;

/// <summary>The choice of the first car. It grants nothing, and stays until whoever opened it closes it.</summary>
public sealed class SelectYourFirstCarMessageEventView : Popup
{
    public const string Path = "Popups/NotifyPopups/SelectYourFirstCarMessageEventView";

    public readonly List<SelectableCarCard> selectableCarCards = [];
    public Action<PlayerCarData>? OnCarSelected;

    readonly CarChoice face = new();

    public SelectYourFirstCarMessageEventView()
    {
        Add(face);
        doneButton.Pressed = OnPressedDone;
    }

    public SelectableCarCard? currentSelected { get; private set; }
    public Button doneButton => face.Take;

    public void Set(List<PlayerCarData> cars)
    {
        foreach (var (place, car) in cars.Index())
        {
            var card = face.Cards.Add(new SelectableCarCard(car, place));
            card.Pressed = () => HandleSelected(card);
            selectableCarCards.Add(card);
        }
    }

    public void HandleSelected(SelectableCarCard card)
    {
        currentSelected?.SetAsNotSelected();
        currentSelected = card;
        card.SetAsSelected();
        face.OfferToTake();
        doneButton.ActsOnce = true;
        Cue.Play("card_turn");
        Keyboard.Focus = null; // Enter now takes the car
    }

    public void OnPressedDone()
    {
        if (currentSelected == null)
        {
            face.AskToChoose();
            return;
        }
        FirebaseAnalyticController.TutorialStep(3, "Second_Race", 1, "Play_Button_Click", isEnd: false);
        AppFlyerController.SendTutorialCompletedEvents("MakeRace", "MakeRace", completed: true);
        Cue.Play("car_reveal");
        OnCarSelected?.Invoke(currentSelected.Car);
    }
}
