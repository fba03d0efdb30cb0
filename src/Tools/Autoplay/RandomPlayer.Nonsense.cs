namespace Tools;

/// <summary>What no screen expects.</summary>
partial class RandomPlayer
{
    const int LongestLeap = 16; // hours
    const float LongestWayToRace = 90; // seconds

    static readonly (int Width, int Height)[] windows = [(540, 960), (400, 711), (1280, 720), (600, 1400), (900, 1200)];

    void Nonsense()
    {
        Action deed = whim.Next(100) switch
        {
            < 25 => TapAnywhere,
            < 42 => DragAnywhere,
            < 60 => MashKeys,
            < 70 => HoldPointer,
            < 80 => ResizeWindow,
            < 86 => LookAway,
            < 90 => PutWindowAway,
            < 93 => Hang,
            < 96 when Leaps && MayLeave() => Leap,
            >= 98 when MayLeave() => Kill,
            _ => TapAnywhere,
        };
        deed();
    }

    /// <summary>Seldom in a race. And not once it has long looked for the way to one: a new start would hide a dead end.</summary>
    bool MayLeave() => GameController.InGameScene ? Chance(.2) : Time.RealNow - looksAroundUntil < LongestWayToRace;

    void TapAnywhere()
    {
        var spot = Anywhere();
        Trail.Note($"taps at {spot:0} on {Canvas.FrontAt(spot)?.Name}");
        Pointer.Tap(spot);
    }

    void DragAnywhere()
    {
        Trail.Note("drags anywhere");
        Drag(Anywhere(), Anywhere() - Canvas.Size / 2, whim.NextSingle() * 3);
    }

    void MashKeys()
    {
        for (int i = whim.Next(2, 6); i > 0; i--)
            Tap(Pick(Enum.GetValues<Key>()));
    }

    void HoldPointer()
    {
        var spot = Anywhere();
        Trail.Note($"holds the pointer down on {Canvas.FrontAt(spot)?.Name}");
        Pointer.MoveTo(spot);
        Pointer.Press();
        Wait(0);
        Tap(Pick(Enum.GetValues<Key>()));
        Wait(1);
        Pointer.Release();
    }

    void ResizeWindow()
    {
        var (width, height) = Pick(windows);
        Trail.Note($"makes the window {width}x{height}");
        Canvas.Resize(width, height);
    }

    void LookAway()
    {
        Trail.Note("looks away");
        Host.Focus(false);
        Wait(whim.Next(5));
        Host.Focus(true);
    }

    void PutWindowAway()
    {
        Trail.Note("puts the window away");
        Host.Pause(true);
        Wait(whim.Next(5));
        Host.Pause(false);
    }

    void Hang()
    {
        Trail.Note("has a frame that hangs");
        PlayFrame(2);
    }

    void Kill()
    {
        doings.Count("restarts");
        Machine.Kill();
    }

    /// <summary>With the game ended, or with the machine asleep.</summary>
    void Leap()
    {
        var time = TimeSpan.FromHours(1 + whim.NextDouble() * (LongestLeap - 1));
        doings.Count("leaps");
        if (Chance(.5))
        {
            Trail.Note($"ends the game for {time.TotalHours:0.0} hours");
            Machine.Kill(time);
            return;
        }
        Trail.Note($"lets the machine sleep for {time.TotalHours:0.0} hours");
        Machine.Sleep(time);
    }

    Vector2 Anywhere() => Canvas.Size * new Vector2(whim.NextSingle(), whim.NextSingle());
}
