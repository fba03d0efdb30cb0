namespace Backend;

/// <summary>A database that cannot be read is never deleted: somebody may still get something out of it.</summary>
public static class DamagedFiles
{
    /// <returns>Its new name.</returns>
    public static string SetAside(string path, DateTime now)
    {
        var aside = $"{path}.damaged-{now:yyyyMMdd-HHmmss}";
        foreach (var part in new[] { "", "-wal", "-shm" })
            if (File.Exists(path + part))
                File.Move(path + part, aside + part, overwrite: true);
        return aside;
    }
}
