public sealed partial class GameSave
{
    private readonly UserInfo userInfo = new();
    private MachineLearningSave machineLearningSave = MachineLearningSave.ControlGroup;
    private InterstitialUserData? _interstitialData;
    private VIPSettings vipSettings = new();
    private RouletteSettings rouletteSettings = new();
    private bool hasSimmed;
    private bool newVillage;

    /// <summary>No family has lived here yet: the first gets the introduction and a lived-in house.</summary>
    public static bool isNew;

    /// <summary>Whether the dead may come back when a new generation starts.</summary>
    public static bool CloningMachine { get; set; }

    /// <summary>The catch-up after an absence is running.</summary>
    public static bool IsSimulating => GameController.Exists() && GameController.IsSimulating;

    /// <summary>The catch-up has run since the house was opened.</summary>
    public static bool SimCompleted
    {
        get => Instance?.hasSimmed == true;
        set
        {
            if (Instance is { } save)
                save.hasSimmed = value;
        }
    }

    /// <summary>The household is newly created.</summary>
    public static bool IsNewVillage
    {
        get => Instance?.newVillage == true;
        set
        {
            if (Instance is { } save)
                save.newVillage = value;
        }
    }

    public static UserInfo UserInformation => Instance?.userInfo ?? new UserInfo();

    public static bool UserIsTester
    {
        get => UserInformation.isTester;
        set => Instance?.userInfo.isTester = value;
    }

    public static bool UserIsPOI
    {
        get => UserInformation.isPOI;
        set => Instance?.userInfo.isPOI = value;
    }

    public static MachineLearningSave MachineLearningSave => Instance?.machineLearningSave ?? MachineLearningSave.ControlGroup;

    public static InterstitialUserData? InterstitialData => Instance?._interstitialData;

    public InterstitialUserData? interstitialData
    {
        get => _interstitialData;
        set => _interstitialData = value;
    }

    public static VIPSettings GetVIPLounge() => Instance?.vipSettings ?? new VIPSettings();

    public static void SaveVIPLounge()
    {
        if (Instance is { } save)
            SendRecord("vipSettings", save.vipSettings);
    }

    public static RouletteSettings GetRouletteSettings() => Instance?.rouletteSettings ?? new RouletteSettings();

    public static void SaveRouletteSettings()
    {
        if (Instance is { } save)
            SendRecord("rouletteSettings", save.rouletteSettings);
    }
}
