public sealed partial class GameSave
{
    private SettingsDefinition settings = new();
    private NotificationSettings notificationSettings = new();
    private string player = "";
    /// <summary>
    /// -1 means that no version is known; SaveVersion returns the same number when there is no
    /// save.
    /// </summary>
    private int saveVersion = -1;
    private FirstTimeOfferValues firstTimeOffer = new();
    private FurnitureSaleData? furnitureSaleData;
    private FurnitureSaleData? petSaleData;

    public static SettingsDefinition? Settings => Instance?.settings;

    public static string? Player
    {
        get => Instance?.player;
        set
        {
            // An unchanged name stops here, which spares a send and a full save; null is ignored
            // rather than stored.
            if (Instance is not { } save || value is null || save.player == value)
                return;

            // The field is set before SaveGame runs, so that the save already holds the new name.
            save.player = value;
            SendStringToSave("player", value);
            SaveController.SaveGame();
        }
    }

    public static int SaveVersion
    {
        get => Instance?.saveVersion ?? -1;
        set
        {
            // Setting the version it already has neither sends nor saves anything.
            if (Instance is not { } save || save.saveVersion == value)
                return;

            save.saveVersion = value;
            SendIntToSave("saveVersion", value);
            SaveController.SaveGame();
        }
    }

    public static FirstTimeOfferValues FirstTimeOfferValues
    {
        // Without a save each read makes a new object, so changes made to it are lost.
        get => Instance?.firstTimeOffer ?? new FirstTimeOfferValues();
        set => Instance?.firstTimeOffer = value;
    }

    /// <summary>
    /// Settings hands out the live object, and changing it in place sends nothing by itself. Call
    /// this after the change.
    /// </summary>
    public static void SaveSettings()
    {
        if (Instance is { } save)
            SendRecord("settings", save.settings);
    }

    /// <summary>
    /// With a save this is the live object, to be changed in place and then sent with
    /// SaveNotificationSettings.
    /// </summary>
    public static NotificationSettings GetNotificationSettings() => Instance?.notificationSettings ?? new NotificationSettings();

    public static void SaveNotificationSettings()
    {
        if (Instance is { } save)
            SendRecord("notificationSettings", save.notificationSettings);
    }

    /// <summary>Null until the furniture store has had a sale.</summary>
    public static FurnitureSaleData? GetFurnitureSaleData() => Instance?.furnitureSaleData;

    /// <summary>
    /// Sets the field only: unlike SaveSettings, it sends no record.
    /// </summary>
    public static void SaveFurnitureSaleData(FurnitureSaleData data) => Instance?.furnitureSaleData = data;

    /// <summary>Null until the pet store has had a sale.</summary>
    public static FurnitureSaleData? GetPetSaleData() => Instance?.petSaleData;

    public static void SavePetSaleData(FurnitureSaleData data) => Instance?.petSaleData = data;
}
