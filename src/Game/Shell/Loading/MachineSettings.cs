using Engine;
using Newtonsoft.Json;
using PluginIntegration.AdNetworks;

/// <summary>Local settings, read from "settings.json" in the configuration folder.</summary>
public sealed record MachineSettings
{
    private static MachineSettings? s_current;

    /// <summary>Web pages; an empty one opens nothing.</summary>
    public string PrivacyPage { get; init; } = "";
    public string StorePage { get; init; } = "";
    public string HelpPage { get; init; } = "";

    /// <summary>The support email address. If empty, the message is only shown for copying.</summary>
    public string SupportAddress { get; init; } = "";

    /// <summary>
    /// Whether the game asks for a rating after happy moments. Without a store page or an address, nobody would read the answer.
    /// </summary>
    public bool AsksForRating { get; init; }

    /// <summary>The game's own films need none.</summary>
    public AdAccount AdAccount { get; init; } = new();

    /// <summary>The offer wall starts only if both are set.</summary>
    public string OfferwallAppId { get; init; } = "";
    public string OfferwallSecurityToken { get; init; } = "";

    /// <summary>See <see cref="AssetBundleManager.ContentRoot"/>.</summary>
    public string ContentRoot { get; init; } = "";

    /// <summary>Where the player lives, for sunrise and sunset.</summary>
    public PlayerLocation? Location { get; init; }

    /// <summary>Event that the menu's button for our other games reports.</summary>
    public string CrossPromotionEvent { get; init; } = "MENU.CROSS_PROMOTION";

    /// <summary>Delay in seconds before and after the remote variables are defined; only a remote service needs it.</summary>
    public float VariablePause { get; init; }

    /// <summary>Shows developer tools that could destroy a player's save.</summary>
    public bool IsDeveloper { get; init; }

    public static MachineSettings Current
    {
        get => s_current ??= Read(Path.Combine(DataFolders.Config, "settings.json"));
        set => s_current = value;
    }

    /// <summary>Clears the cache, so that the next access rereads the file.</summary>
    public static void Reload() => s_current = null;

    private static MachineSettings Read(string path)
    {
        try
        {
            if (File.Exists(path))
                return JsonConvert.DeserializeObject<MachineSettings>(File.ReadAllText(path)) ?? new MachineSettings();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"Settings in {path} can't be read ({error.Message}); using the defaults");
        }

        return new MachineSettings();
    }
}

/// <param name="Latitude">Degrees, north positive.</param>
/// <param name="Longitude">Degrees, east positive.</param>
public sealed record PlayerLocation(string CountryCode = "", double? Latitude = null, double? Longitude = null);
