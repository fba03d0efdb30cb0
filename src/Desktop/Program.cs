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
try
{
    using var run = new GameRun(options.Folder);
    if (options.RacesAtOnce)
        QuickRace.SkipToTheRace();
    run.Play();
    return 0;
}
catch (DataFolderException trouble)
{
    Outside.Complain(trouble.Message);
    return 1;
}
