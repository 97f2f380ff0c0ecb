using Engine;

/// <summary>
/// The game's design data: plans, store items, rooms, sounds and names. It is loaded once at the start and never changes during play,
/// except for the store lists, which the listings complete.
/// </summary>
public sealed partial class DataStorage : Component
{
    public const int SaveVersion = 13;
    public const bool IsRelease = true;

    private static readonly SceneInstance<DataStorage> s_instance = new();

    private readonly MultiProgressTracker progressTracker = new();
    private readonly MainControlDefinition mainControl = new();
    private readonly VillagerNames villagerNames = new();
    private int versionBundle;
    private string versionString = "";
    private bool loaded;

    public static DataStorage? instance => s_instance.Value;

    /// <summary>"major.minor.patch" of the program.</summary>
    public static string VersionString => instance?.versionString ?? "0.0.0";

    /// <summary>The same as one number: 1.12.3 is 11203.</summary>
    public static int VersionBundle => instance?.versionBundle ?? 0;

    public static bool Loaded => instance?.loaded ?? false;

    public static MainControlDefinition? MainControl => instance?.mainControl;

    public static VillagerNames VillagerNameCollection => instance?.villagerNames ?? new VillagerNames();

    public static bool Exists() => instance != null;

    /// <summary>Whether the program is at least of this version.</summary>
    public static bool VersionAllowed(string minVersion)
    {
        if (!Exists())
            return false;

        string[] own = VersionString.Split('.', StringSplitOptions.RemoveEmptyEntries);
        string[] least = minVersion.Split('.', StringSplitOptions.RemoveEmptyEntries);
        if (own.Length < 3 || least.Length < 3)
        {
            DebugTool.Log($"Couldn't split versions correctly {VersionString} {minVersion}");
            return false;
        }

        for (int i = 0; i < 3; i++)
        {
            if (!int.TryParse(own[i], out int ownPart) || !int.TryParse(least[i], out int leastPart))
                return false;
            if (ownPart != leastPart)
                return ownPart > leastPart;
        }

        return true;
    }

    protected override void OnWake()
    {
        s_instance.Set(this);
        World.Keep(Owner);
        progressTracker.Start();
        HandleVersion(ProgramVersion.Text);
        mainControl.CurrenciesMaximum[Currency.Coins] = GameSettings.moneyMaxBalance;
    }

    protected override void OnRemoved()
    {
        ProgressTracking.RemoveQuery(progressTracker);
    }

    internal void HandleVersion(string version)
    {
        versionString = version;
        string[] pieces = version.Split('.');
        if (pieces.Length != 3)
            return;

        int number = 0;
        foreach (string piece in pieces)
            number = number * 100 + (int.TryParse(piece, out int value) ? value : 0);
        versionBundle = number;
    }
}
