using Engine;
using Newtonsoft.Json;

/// <summary>What whoever runs the game may set in the file "settings.json" of the configuration folder.</summary>
public sealed record MachineSettings
{
    private static MachineSettings? s_current;

    /// <summary>Web pages; an empty one opens nothing.</summary>
    public string PrivacyPage { get; init; } = "";
    public string StorePage { get; init; } = "";
    public string HelpPage { get; init; } = "";

    /// <summary>Where letters to the makers go. Without one the letter is only shown, to be copied.</summary>
    public string SupportAddress { get; init; } = "";

    /// <summary>Where the player lives, for sunrise and sunset.</summary>
    public PlayerLocation? Location { get; init; }

    /// <summary>Event that the menu's button for our other games reports.</summary>
    public string CrossPromotionEvent { get; init; } = "MENU.CROSS_PROMOTION";

    /// <summary>Seconds that the remote variables rest before and after they are named; only a service far away needs them.</summary>
    public float VariablePause { get; init; }

    /// <summary>Shows the test tools that could cost a player the family.</summary>
    public bool IsDeveloper { get; init; }

    public static MachineSettings Current
    {
        get => s_current ??= Read(Path.Combine(DataFolders.Config, "settings.json"));
        set => s_current = value;
    }

    /// <summary>Forgets what was read, so that the next question looks at the file again.</summary>
    public static void Reload() => s_current = null;

    private static MachineSettings Read(string path)
    {
        try
        {
            if (File.Exists(path))
                return JsonConvert.DeserializeObject<MachineSettings>(File.ReadAllText(path)) ?? new MachineSettings();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"Settings in {path} can't be read ({e.Message}); using the defaults");
        }

        return new MachineSettings();
    }
}

/// <param name="Latitude">Degrees, north positive.</param>
/// <param name="Longitude">Degrees, east positive.</param>
public sealed record PlayerLocation(string CountryCode = "", double? Latitude = null, double? Longitude = null);
