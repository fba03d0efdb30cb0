namespace Kerbstorm;

/// <summary>The standings of the running race.</summary>
public class RaceEntity : BaseRaceEntity
{
    public CarStatistic PlayerStatistics { get; private set; } = null!;
    /// <summary>The leader first.</summary>
    public List<CarStatistic> CarsStatistics { get; private set; } = [];
    /// <summary>With the order before the change.</summary>
    public Action<List<CarStatistic>>? OnRatingChanged;

    List<CarStatistic> orderBefore = []; // the two lists take turns, so that overtaking allocates nothing

    public RaceEntity(GameController controller) : base(controller)
    {
        foreach (var car in AllCars)
        {
            bool isPlayer = car == PlayerCar;
            var statistic = new CarStatistic(car, isPlayer ? WorldLoading.PlayerName : GetNameForBot(car), isLocalCar: true);
            if (isPlayer)
                PlayerStatistics = statistic;
            if (GameController.RacerOf(car) is { isBossRacer: true } boss)
            {
                statistic.isBossCar = true;
                statistic.useQueue = boss.bossAsset?.useQueue ?? false;
            }
            CarsStatistics.Add(statistic);
            car.PositioningCar.OnFinishRaceAction += CheckRatingOfPlayers; // whoever hears of a finish finds the car in its final place
        }
        Ranking.Sort(CarsStatistics, static racer => -GameController.RacerOf(racer.Car).pollPosition);
        controller.FixedUpdateAction += CheckRatingOfPlayers; // after all statistics
        controller.IsInitRaceEntity = true;
    }

    public override void CheckRatingOfPlayers()
    {
        bool isInOrder = true;
        for (int i = 1; i < CarsStatistics.Count; i++)
            isInOrder &= CarsStatistics[i].Progress <= CarsStatistics[i - 1].Progress;
        if (isInOrder)
            return;
        (CarsStatistics, orderBefore) = (orderBefore, CarsStatistics);
        CarsStatistics.Clear();
        CarsStatistics.AddRange(orderBefore);
        Ranking.Sort(CarsStatistics, static racer => racer.Progress);
        OnRatingChanged?.Invoke(orderBefore);
        for (int i = 0; i < CarsStatistics.Count; i++)
            CarsStatistics[i].NewRating(i + 1);
        Controller.RatingOfPlayersChanged?.Invoke();
    }

    public void ShowPassEmoji(List<CarStatistic> oldOrder)
    {
        for (int old = 0; old < oldOrder.Count; old++)
            Comment(oldOrder[old], old, EmojiType.Annoyed);
    }

    /// <summary>One opponent in five says something, and not always when it loses a place.</summary>
    public void ShowPassEmojiWithRandom(List<CarStatistic> oldOrder)
    {
        for (int old = 0; old < oldOrder.Count; old++)
            if (Dice.Roll(0, 19) <= 3)
                Comment(oldOrder[old], old, Dice.Roll(0, 7) switch { <= 3 => EmojiType.Annoyed, 4 => EmojiType.Cry, _ => null });
    }

    void Comment(CarStatistic car, int oldPlace, EmojiType? onLoss)
    {
        int place = CarsStatistics.IndexOf(car);
        if (car == PlayerStatistics || place == oldPlace)
            return;
        var emoji = place > oldPlace ? onLoss : Dice.Roll(0, 5) switch { <= 1 => EmojiType.Sunglass, <= 4 => EmojiType.Laugh, _ => EmojiType.Blinking };
        if (emoji != null)
            BossRacerIndicator.Instance?.HandleEmoji(car.Car, emoji.Value);
    }
}
