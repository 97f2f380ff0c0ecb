using CheatsMenu.Attributes;
using Newtonsoft.Json;

namespace Hearthvale.GardenAndLawn;

/// <summary>The saved state of all lawns and flower beds, by the room they belong to, and their tuning.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LawnAndGardenManager
{
    public const string LawnGardenKey = "LawnAndGarden";
    private const string CheatGroup = "Lawn and Garden";

    [JsonProperty]
    public Dictionary<string, GardenBed.GardenBedData> GardenBeds = [];

    [JsonProperty]
    public Dictionary<string, LawnInfo> Lawns = [];

    private GardenLawnSettings? _applied;

    public static LawnAndGardenManager Instance => GameSave.GetLawnAndGardenData();

    public GardenLawnSettings LawnAndGarden => _applied ?? GameSave.TitleRecord<GardenLawnSettings>(LawnGardenKey);

    public bool IsMowing => GetActiveLawns().Exists(lawn => lawn.IsBeingMowed);

    public GardenLawnBonusSettings BonusSettings { get; set; } = new(1, 1, 1, 1);

    /// <summary>Takes the tuning from this text instead of the title data, unless it can't be read.</summary>
    public void ApplySettings(string settingsJson) => _applied = TolerantJson.Read<GardenLawnSettings>(LawnGardenKey, settingsJson);

    /// <summary>Call it when a weed has left its place: its index will be given to other trash.</summary>
    public void ForgetWeed(int index)
    {
        IEnumerable<TileInfo> tiles = Lawns.Values.SelectMany(static lawn => lawn.TilesInfo.Cast<TileInfo>());
        tiles.FirstOrDefault(one => one.WeedIndex == index)?.WeedIndex = TileInfo.NoWeed;
    }

    public bool HasLawn() => GetActiveLawns().Count > 0;

    public static List<Lawn> GetActiveLawns() => [.. GetActivePlots().OfType<Lawn>()];

    public static List<GardenBed> GetActiveGardens() => [.. GetActivePlots().OfType<GardenBed>()];

    public static bool ALawnNeedsMowing() => GetActiveLawns().Exists(lawn => lawn.LawnNeedsMowing());

    public static void SetAllLawnsAsMowed() => GetActiveLawns().ForEach(lawn => lawn.MowWholeLawn());

    [Cheat("Set Lawn Timer (seconds)", CheatGroup)]
    public static void SetLawnTimer(int lawnTimer) => GetActiveLawns().ForEach(lawn => lawn.LawnTimerInterval = lawnTimer);

    [Cheat("Set Long", CheatGroup, "Room id")]
    public static void SetLawnAsLong(string lawnId) => GetActiveLawns().Find(lawn => lawn.Room.roomID == lawnId)?.SetLawnAsLong();

    [Cheat("Set Lawn/Garden Water Level", CheatGroup)]
    public static void SetWaterLevel(int waterLevel)
    {
        foreach (YardPlot plot in GetActivePlots())
            plot.WaterLevel = (uint)Math.Max(0, waterLevel);
    }

    private static IEnumerable<YardPlot> GetActivePlots() =>
        RoomManager.instance?.rooms.Where(room => room.IsRoomActive()).Select(room => room.Owner.Get<YardPlot>()).OfType<YardPlot>()
        ?? [];
}
