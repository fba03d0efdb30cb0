namespace Tests;

/// <summary>For tests of boards, teams and the tournament in the real menu.</summary>
public abstract class OnlineMenuTest : MenuTest
{
    protected OnlineMenuTest() => StagedWorld.BeginEdition();

    protected static bool IsWaiting => Scenes.Find<RequestLoadingUI>()!.loadingBar.Active;
    protected static List<BoardFace> Faces => Scenes.FindAll<BoardFace>();

    protected static string Word(string key) => MenuWords.Word(key);
    protected static void PressWord(string key) => Press(Word(key));
    protected static void AwaitWord(string key) => PlayUntil(() => Words.Contains(Word(key)), what: key);

    /// <summary>From the hub, through a league of one race, back to the hub with everything paid.</summary>
    protected static void WinALeague()
    {
        for (int slot = 0; slot < LootProfile.SlotCount; slot++)
            LootProfile.AddStarLoot(1); // the first chest that is won would begin its lesson
        StagedRace.Enter("trainer");
        StagedRace.Finish(place: 1);
        StagedRace.ShowTable();
        Press(StagedRace.Result.skipToMenuButton);
        Press(StagedRace.Result.endGameRewards.doneButton);
        Await<MenuController>();
        Play(1.2f);
        SeeMessagesOut();
        Play(5); // the boards are read again
    }
}
