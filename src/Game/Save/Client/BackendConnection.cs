using Backend;
using Engine;

/// <summary>Where the backend is. A test may put another one in its place.</summary>
public static class BackendConnection
{
    // One for the whole run of the program, so that a restart of the game doesn't believe a device clock that was set.
    private static readonly SteadyClock s_clock = new();

    /// <summary>Holds the catalogue, the store listings and the title data.</summary>
    public static string EconomyFolder { get; set; } = Path.Combine(AssetBundleManager.LocalFolder, "tables");

    /// <summary>Opens a connection for one run of the client, which closes it.</summary>
    public static Func<IBackendClient> Open { get; set; } = OpenEmbedded;

    // Beside the folder that is emptied with an account, not inside it.
    public static string PlayerFolder => Path.Combine(DataFolders.Data, "player");

    private static EmbeddedBackend OpenEmbedded() => new(new BackendSettings
    {
        DataFolder = PlayerFolder,
        EconomyFolder = EconomyFolder,
        UtcNow = static () => s_clock.UtcNow,
        Report = Log.Error,
    });
}
