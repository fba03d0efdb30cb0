using Desktop;
using Kerbstorm;

if (StartOptions.Read(args) is not { } options)
{
    Console.WriteLine(StartOptions.Usage);
    return args is ["--help" or "-h"] ? 0 : 2;
}

Session.IsDeveloper = options.IsDeveloper;
if (!Session.IsDeveloper)
    Log.Debug = _ => { };
_ = SoundBank.MakeAll();
Game.Define();
LocalizationController.Speak(Device.LanguageName); // for what goes wrong before the player's own choice is read
try
{
    using var session = Session.Open(options.Folder);
    Play();
    return 0;
}
catch (DataFolderException trouble)
{
    Console.Error.WriteLine(trouble.Message);
    return 1;
}

void Play()
{
    using var window = new Window(540, 960, "Kerbstorm");
    window.FitOnScreen();
    window.SetIcon(new AppIcon());
    Host.Start(StartScene.Name);
    if (options.RacesAtOnce)
        QuickRace.SkipToTheRace();
    window.Frame();
    if (Session.IsDeveloper)
        Console.WriteLine(Window.FirstFrameLine);
    while (window.Frame())
    { }
}
