using Kerbstorm;
using Desktop;

// --data DIR    where the saved state lives
// --race        the race that was set up last, at once
// --developer   keys, buttons and a talkative log for who develops the game
int data = Array.IndexOf(args, "--data");
string folder = data >= 0 && data + 1 < args.Length ? args[data + 1]
    : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Kerbstorm");

Session.IsDeveloper = args.Contains("--developer");
if (!Session.IsDeveloper) Log.Debug = _ => { };
_ = SoundBank.MakeAll();
Game.Define();
using var window = new Window(540, 960, "Kerbstorm");
window.FitOnScreen();
window.SetIcon(new AppIcon());
using var session = Session.Open(folder);
Host.Start(StartScene.Name);
if (args.Contains("--race")) QuickRace.SkipToTheRace();
window.Frame();
if (Session.IsDeveloper) Console.WriteLine(Window.FirstFrameLine);
while (window.Frame()) { }
