namespace Kerbstorm;

/// <summary>After a race the missions that it moved come down, fill their bars and go again. A tap sends them away early.</summary>
public sealed class MissionCompletedMessageEventPopup : Popup
{
    public const string Path = "Popups/NotifyPopups/MissionCompletedMessageEventPopup";
    const float SecondsDown = 1, SecondsUp = .5f, SecondsPerBar = .8f, SecondsToRead = 3;

    static readonly Vector2 above = new(0, -1400);

    readonly Column missionsTabParent = new() { Padding = 18, Gap = Space.Gap, Children = [new Element { Height = 38 }] };
    readonly List<(MissionTab Tab, MissionData Now)> rows = [];
    readonly Element board;
    readonly TapToGoOn tap;

    public MissionCompletedMessageEventPopup()
    {
        var panel = new Panel(MenuWords.Word("Missions_ProgressTitle")) { Width = 696, Content = missionsTabParent };
        panel.Insert(new Well { Left = 8, Right = 8, Top = 56, Bottom = 16 }, 0);
        tap = new(Leave) { Listening = false };
        board = Add(new Column { Gap = Space.Gap, Offset = above, Children = [panel, tap.Hint] });
        Add(tap);
    }

    /// <param name="before">The missions as they were before the race.</param>
    public void SetMissionCompletedMessageEvent(List<MissionData> before)
    {
        var current = MissionController.CurrentMissionsOfPlayer;
        foreach (var old in before)
        {
            if (current.Find(mission => mission.missionId == old.missionId) is not { } now)
                continue;
            var tab = new MissionTab { Left = 0, Right = 0 };
            tab.SetMissionTab(old);
            tab.SetAsNotChangable();
            rows.Add((missionsTabParent.Add(tab), now));
        }
    }

    public void Call() => Close();

    protected override void OnShown() => Run(Tell());

    IEnumerator<Wait> Tell()
    {
        yield return .5f;
        if (rows.Count == 0)
        {
            Call();
            yield break;
        }
        tap.Listening = true;
        yield return board.SlideTo(default, SecondsDown).Ease(Ease.OutBack);
        foreach (var (tab, now) in rows)
        {
            tab.UpdateMissionNewValues(now);
            Cue.Play("trophy_tick");
            yield return SecondsPerBar;
            if (!now.IsMissionCompleted())
                continue;
            Tick(tab);
            yield return 1;
        }
        yield return SecondsToRead;
        Leave();
    }

    static void Tick(MissionTab tab)
    {
        tab.missionStateTextParent.Active = false;
        tab.completedIcon.Active = true;
        tab.completedIcon.PopUp();
        tab.Punch(.05f, .4f, swings: 2);
        Cue.Play("star");
    }

    void Leave()
    {
        StopRoutines();
        tap.Listening = false;
        foreach (var (tab, now) in rows) // a tap may have come before they were told
            tab.UpdateMissionNewValues(now);
        board.SlideTo(above, SecondsUp).Ease(Ease.InCubic).OnDone(Call);
    }
}
