using Kerbstorm;
using Desktop;

Game.Define();
using var window = new Window(540, 960, "Kerbstorm");
Preferences.Open(Path.Combine(AppContext.BaseDirectory, "kerbstorm.db"));
Host.Start("Menu");
while (window.Frame()) { }
