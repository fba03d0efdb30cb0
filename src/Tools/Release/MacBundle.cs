namespace Tools;

/// <summary>What macOS wants to find around a program that is opened by its icon.</summary>
static class MacBundle
{
    static readonly string description = $"""
        <?xml version="1.0" encoding="UTF-8"?>
        <!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
        <plist version="1.0">
        <dict>
          <key>CFBundleName</key><string>Kerbstorm</string>
          <key>CFBundleIdentifier</key><string>game.kerbstorm</string>
          <key>CFBundleExecutable</key><string>kerbstorm</string>
          <key>CFBundleIconFile</key><string>kerbstorm.icns</string>
          <key>CFBundlePackageType</key><string>APPL</string>
          <key>CFBundleShortVersionString</key><string>{Device.Version}</string>
          <key>CFBundleVersion</key><string>{Device.Version}</string>
          <key>LSApplicationCategoryType</key><string>public.app-category.racing-games</string>
          <key>LSMinimumSystemVersion</key><string>15.0</string>
          <key>NSHighResolutionCapable</key><true/>
        </dict>
        </plist>

        """;

    /// <param name="bundle">Its folder "Contents", with the published program in "MacOS".</param>
    public static void Complete(string bundle)
    {
        var resources = Directory.CreateDirectory(Path.Combine(bundle, "Resources")).FullName;
        Directory.Move(Path.Combine(bundle, "MacOS", "content"), Path.Combine(resources, "content"));
        File.WriteAllBytes(Path.Combine(resources, "kerbstorm.icns"), IconFiles.ForMac());
        File.WriteAllText(Path.Combine(bundle, "Info.plist"), description);
    }
}
