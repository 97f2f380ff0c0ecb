using Backend;
using Engine;

/// <summary>Connects to the backend. Tests can substitute their own.</summary>
public static class BackendConnection
{
    // Shared for the whole process, so that an in-game restart doesn't trust a changed device clock.
    private static readonly SteadyClock s_clock = new();

    private static readonly DeviceClock s_machine = new();

    /// <summary>Holds the catalogue, the store listings and the title data.</summary>
    public static string EconomyFolder { get; set; } = Path.Combine(AssetBundleManager.LocalFolder, "tables");

    /// <summary>Opens a connection for one run of the client, which closes it.</summary>
    public static Func<IBackendClient> Open { get; set; } = OpenEmbedded;

    // Outside the folder that is cleared when an account is deleted.
    public static string PlayerFolder => Path.Combine(DataFolders.Data, "player");

    private static EmbeddedBackend OpenEmbedded() => new(new BackendSettings
    {
        DataFolder = PlayerFolder,
        EconomyFolder = EconomyFolder,
        UtcNow = static () => s_clock.UtcNow,
        // Nobody would grow older in the nights for which a virtual machine is put away.
        Uptime = static () =>
            DeviceClock.IsVirtual ? default : new Uptime(s_machine.Boot, TimeSpan.FromSeconds(s_machine.Elapsed)),
        Report = Log.Error,
    });
}
