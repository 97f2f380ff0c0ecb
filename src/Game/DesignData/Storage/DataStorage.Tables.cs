/// <content>Tables of sounds, rooms, objects, collectibles and furniture effects.</content>
public sealed partial class DataStorage
{
    private readonly List<ObjectProperties> objectProps = [];
    private readonly List<CollectibleItemDefinition> collectibleItems = [];
    private readonly List<CollectibleCollectionDefinition> collectibleCollections = [];
    private readonly List<CollectibleAppearanceGroupDefinition> collectibleAppearanceGroups = [];
    private readonly List<AchievementDefinition> achievements = [];
    private AudioDefinitions audios = new();
    private List<RoomConstructionInfo> roomsConst = [];
    private Dictionary<string, LuxuryDetails> uniqueBehaviours = [];
    private Dictionary<string, List<UniqueBehaviours>> luxuryBehaviours = [];

    public static List<ObjectProperties> ObjectProperties => instance?.objectProps ?? [];

    public static List<RoomConstructionInfo> RoomConstructInfo => instance?.roomsConst ?? [];

    public static List<CollectibleItemDefinition> CollectibleItems => instance?.collectibleItems ?? [];

    public static List<CollectibleCollectionDefinition> CollectibleCollections => instance?.collectibleCollections ?? [];

    public static List<CollectibleAppearanceGroupDefinition> CollectibleAppearanceGroups => instance?.collectibleAppearanceGroups ?? [];

    public static List<AchievementDefinition> Achievements => instance?.achievements ?? [];

    public static Dictionary<string, List<UniqueBehaviours>> LuxuryBehaviours => instance?.luxuryBehaviours ?? [];

    public static AudioDefinitions? Audios => instance?.audios;

    public static ObjectProperties? GetObjectProperties(string id)
    {
        foreach (ObjectProperties properties in ObjectProperties)
            if (properties.id == id)
                return properties;
        return null;
    }

    /// <returns>Never null: an unknown room has an empty record.</returns>
    public static RoomConstructionInfo GetRoomConstructionInfo(string id)
    {
        foreach (RoomConstructionInfo room in RoomConstructInfo)
            if (room.roomID == id)
                return room;
        return new RoomConstructionInfo();
    }

    public static AchievementDefinition? GetAchievement([ContentId("goal")] string achivement) =>
        Achievements.Find(one => one.id == achivement);

    public static LuxuryDetails? GetUniqueBehaviours(string id) => instance?.uniqueBehaviours.GetValueOrDefault(id);

    public static List<UniqueBehaviours>? GetItemBenefitData(string id) => LuxuryBehaviours.GetValueOrDefault(id);
}
