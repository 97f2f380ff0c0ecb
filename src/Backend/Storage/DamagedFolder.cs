using System.Globalization;

namespace Backend;

/// <summary>Keeps whatever the game can't use or has to replace, so that the player can still get at it.</summary>
internal sealed class DamagedFolder(string folder, Func<DateTime> utcNow)
{
    /// <returns>The full name of the folder, which is there now.</returns>
    public string Create() => Directory.CreateDirectory(folder).FullName;

    /// <returns>Where a database is kept that is set aside now.</returns>
    public string NameForDatabase() => Path.Combine(Create(), $"player-{SaveCopies.Stamp(utcNow())}.db");

    public void KeepText(string key, string text)
    {
        string name = string.Create(CultureInfo.InvariantCulture, $"unreadable-{PlayerStore.SealOf(key, text):X16}.txt");
        File.WriteAllText(Path.Combine(Create(), name), $"{key}\n{text}");
    }

    public void Delete()
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }
}
