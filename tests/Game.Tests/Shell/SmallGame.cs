using Backend;
using Engine;

namespace Game.Tests.Shell;

/// <summary>Keeps a game inside one folder: no content but the small economy, and a backend that answers while it is pumped.</summary>
internal static class SmallGame
{
    public static void SetUp(string folder, Action<EmbeddedBackend>? opened = null)
    {
        DataFolders.Use("hearthvale", folder);
        BackendConnection.EconomyFolder = SmallEconomy.Write(folder);
        BackendConnection.Open = () =>
        {
            var clock = new SteadyClock();
            var backend = new EmbeddedBackend(new BackendSettings
            {
                DataFolder = BackendConnection.PlayerFolder,
                EconomyFolder = BackendConnection.EconomyFolder,
                UtcNow = () => clock.UtcNow,
                UseWorkerThread = false,
            });
            opened?.Invoke(backend);
            return backend;
        };

        // Bundles take time to read and say nothing about the shell.
        File.WriteAllText(Path.Combine(folder, "bundles.json"), "{\"bundleGroups\":[]}");
        AssetBundleManager.LocalFolder = folder;
    }
}
