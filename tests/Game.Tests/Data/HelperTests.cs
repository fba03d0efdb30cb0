namespace Tests;

public class HelperTests : GameTest
{
    [Fact]
    public void An_array_is_written_inside_a_record_and_read_back()
    {
        string text = JsonHelper.ToJson([3, 1]);
        Assert.Equal("""{"Items":[3,1]}""", text);
        Assert.Equal([3, 1], JsonHelper.FromJson<int>(text)!);
    }

    [Fact]
    public void A_choice_without_repeats_has_none_and_is_refused_when_the_list_is_too_short()
    {
        int[] numbers = [1, 1, 1, 2, 3];
        Assert.Equal([1, 2, 3], numbers.RandomSamelessChoice(3)!.Order());
        Assert.Null(numbers.RandomSamelessChoice(6));
    }

    [Fact]
    public void A_wait_in_real_time_runs_out_while_the_game_stands_still()
    {
        List<string> over = [];
        Time.Scale = 0;
        Scenes.Current.Run(Await("game", new WaitForDone(1, () => false)));
        Scenes.Current.Run(Await("real", new WaitForRealTimeDone(1, () => false)));
        Host.Advance(.9f);
        Assert.Empty(over);
        Host.Advance(.2f);
        Assert.Equal(["real"], over);

        IEnumerator<Wait> Await(string name, Wait wait)
        {
            yield return wait;
            over.Add(name);
        }
    }
}
