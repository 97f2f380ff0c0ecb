public partial class GameSwrveBridge
{
    /// <summary>Title-data keys that are to be read under another key.</summary>
    public static Dictionary<string, string> GetAllTitleDataList() => [];

    /// <summary>Where the chosen plan has its own listing of a store, that one is loaded.</summary>
    public static List<string> GetStoreIdList(List<string> ids) => [.. ids.Select(ListingOf)];

    // "store_PlanA_Furniture" is the listing "PlanA:Furniture".
    private static string ListingOf(string id) => id.Split('_') is ["store", var plan, var store] ? $"{plan}:{store}" : id;
}
