namespace Tools;

/// <summary>What lies beside the game, for players who have nothing but its folder.</summary>
static class StartPage
{
    const string Windows = """
        KERBSTORM for Windows

        Unpack the whole folder, then double-click kerbstorm.exe in it.

        Windows does not know who made the game and may hold it back the first
        time: choose "More info", then "Run anyway".

        It needs Windows 10 or 11 on a 64-bit processor by Intel or AMD, and a
        graphics driver with OpenGL 3.3.

        Your progress is kept in %LOCALAPPDATA%\Kerbstorm.
        Errors of the game are written into errors.txt in there.

        """;

    // alsa-utils is for the sound: it brings a library whose own package has another name on newer systems.
    const string Linux = """
        KERBSTORM for Linux

        Unpack the whole folder, then double-click the file kerbstorm in it. If
        your desktop opens no programs that way, start it from a terminal in this
        folder:

            ./kerbstorm

        It needs a 64-bit processor by Intel or AMD, OpenGL 3.3, and Debian 12,
        Ubuntu 22.04 or another system with glibc 2.35 or newer. Should it not
        start on a bare Debian or Ubuntu, or stay silent there:

            sudo apt install libgl1 libgl1-mesa-dri libx11-6 libxrandr2 libxinerama1 libxcursor1 libxi6 alsa-utils

        Your progress is kept in ~/.local/share/Kerbstorm.
        Errors of the game are written into errors.txt in there.

        """;

    const string Mac = """
        KERBSTORM for Macs with {0}

        Apple does not know who made the game, so macOS holds back what came from
        the internet, or calls it damaged. Allow it once:

        1. Unpack the folder and move Kerbstorm into "Applications".
        2. Open "Terminal" (in "Applications", "Utilities").
        3. Type this line and press Enter:

            xattr -cr /Applications/Kerbstorm.app

        From then on a double click on Kerbstorm starts it.

        It needs macOS 15 or newer. The game was made without a Mac at hand:
        nobody has tried it on one yet.

        Your progress is kept in ~/Library/Application Support/Kerbstorm.
        Errors of the game are written into errors.txt in there.

        """;

    public static string For(string system) => system switch
    {
        "win-x64" => Windows.ReplaceLineEndings("\r\n"),
        "linux-x64" => Linux,
        "osx-arm64" => string.Format(Mac, "an Apple processor (M1 or newer)"),
        _ => string.Format(Mac, "an Intel processor"),
    };
}
