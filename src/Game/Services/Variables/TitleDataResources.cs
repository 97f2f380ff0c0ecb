using Newtonsoft.Json;

/// <summary>Lets a table of the design data be read under another name.</summary>
/// <param name="usualTitle">The name unless a variable says otherwise.</param>
/// <param name="isUsual">Whether the other name is used unless a variable says otherwise.</param>
public sealed class TitleDataResources(string resID, string usualTitle, bool isUsual = false) : RemoteRecord
{
    /// <summary>0 is off.</summary>
    public int active;
    public string titleID = "";

    [JsonIgnore]
    public string resID { get; } = resID;

    public static List<TitleDataResources> All() =>
    [
        OfPlanA("CareerChanceData"), OfPlanA("CareerObjectData"),
        OfPlanA("CollectionsTitleData"), OfPlanA("EventInstances"), OfPlanA("Events"),
        OfPlanA("FirstTimeOfferData", isUsual: true), OfPlanA("FurnitureSaleDefaults"), OfPlanA("FurnitureSets"), OfPlanA("GardenerSalary"),
        OfResort("h2General"), OfResort("h2LottoPoolDataResort"), OfResort("h2Workers"),
        OfPlanA("LoopCheckFrequency"), OfPlanA("MaidSalary"), OfPlanA("MalfunctionWeights"),
        OfPlanA("PeepCreation"), OfPlanA("RepairCosts"),
        new("tittedata_TodoDefaultReward", "PlanA:TodoDefaultReward"),
        OfPlanA("TodoList"), OfPlanA("TripEventData"), OfPlanA("UsedPetStores"), OfPlanA("UsedStores"),
    ];

    public override void Define(RemoteVariables variables)
    {
        string name = $"TitleDataResources_{resID}_";
        Fill(variables.Define(name + "active", isUsual ? 1 : 0), value => active = value);
        Fill(variables.Define(name + "titleID", usualTitle), value => titleID = value);
    }

    private static TitleDataResources OfPlanA(string table, bool isUsual = false) => new($"titledata_{table}", $"PlanA:{table}", isUsual);

    private static TitleDataResources OfResort(string table) => new($"titledata_{table}", table);
}
