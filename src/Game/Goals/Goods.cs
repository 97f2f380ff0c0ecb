/*
 * Sorts a store item into one GoodsKind through a chain of tests in which the first match wins.
 * Fragments of the id and the clothing class are tried first, then the item class picks between
 * equipment prefixes and the type held in the furniture's loaded data. An item that fits nowhere
 * ends as Other.
 */
using System.Text.RegularExpressions;

/// <summary>Sorts what is bought into kinds.</summary>
internal static partial class Goods
{
    /// <summary>
    /// Other must keep the value zero in GoodsKind: when no prefix fits, FirstOrDefault returns a
    /// default row, and its Kind is then read as Other.
    /// </summary>
    private static readonly (string Prefix, GoodsKind Kind)[] s_equipment =
    [
        ("Office", GoodsKind.OfficeEquipment),
        ("Workshop", GoodsKind.WorkshopEquipment),
        ("Kitchen", GoodsKind.KitchenEquipment),
    ];

    public static GoodsKind KindOf(StoreItemDefinition item)
    {
        if (item.id.Contains("Groceries", StringComparison.Ordinal))
            return GoodsKind.Groceries;
        if (item.itemClass == "clothingItem")
            return GoodsKind.Clothing;
        if (GardenPlantId().IsMatch(item.id))
            return GoodsKind.GardenPlant;
        return item.itemClass switch
        {
            "storeItem" => s_equipment.FirstOrDefault(row => item.id.StartsWith(row.Prefix, StringComparison.Ordinal)).Kind,
            FurnitureItemDefinition.ItemClassName => KindOfFurniture(item.id),
            _ => GoodsKind.Other,
        };
    }

    private static GoodsKind KindOfFurniture(string id)
    {
        string? type = (AssetLoader.GetItemDataObject(id, null) as FurnitureDataObject)?.ObjectType;
        return type switch
        {
            "Pool" => GoodsKind.Pool,
            "PaintingFurn" => GoodsKind.Painting,
            "AquariumFurn" => GoodsKind.Aquarium,
            "BBQFurn" => GoodsKind.Grill,
            "SlotMachine" => GoodsKind.SlotMachine,
            "RadioFurn" when id is "IpodSpeakersStd" or "AntiqueRadioStd" => GoodsKind.DanceRadio,
            _ => GoodsKind.Other,
        };
    }

    /// <summary>
    /// Matches anywhere in the id, so "Garden12_Rose_Flower" counts and so does the same text
    /// inside a longer id.
    /// </summary>
    [GeneratedRegex(@"Garden\d+_\w+_(Cactus|Flower)")]
    private static partial Regex GardenPlantId();
}
