namespace Tests;

public class BoosterTests : RaceTest
{
    [Theory]
    [InlineData("turbo_1", "sleep_1", "slick_1")]
    [InlineData("shockwave_1", "shield_01", "shockmine_1")]
    [InlineData("missile_01", "beam_01", "sabotage_01")]
    public void A_race_in_which_everybody_fires_comes_to_its_end(string a, string b, string c)
    {
        Start(new() { Laps = 2, Screen = true, OpponentBoosters = [a, b, c], Agents = new() { mediumCount = 3, masterCount = 2 } });
        PlayUntil(() => Player.PositioningCar.IsFinished);
    }
}
