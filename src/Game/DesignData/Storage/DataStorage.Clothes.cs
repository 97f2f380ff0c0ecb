/// <content>Clothes that belong together.</content>
public sealed partial class DataStorage
{
    private readonly ClothingItemsDefintion clothingDef = new();

    public static ClothingItemsDefintion ClothingDef => instance?.clothingDef ?? new ClothingItemsDefintion();

    public static string GetClothingAnimationOverride(string hat, string torso, string legs) => FindSet(hat, torso, legs)?.animation ?? "";

    public static bool IsFullClothingSet(string hat, string torso, string legs) => FindSet(hat, torso, legs) is not null;

    public static bool IsPartialClothingSet(string hat, string torso, string legs) =>
        ClothingDef.clothingSets.Exists(set => set.hat == hat || set.torso == torso || set.legs == legs);

    private static ClothingSetDefinition? FindSet(string hat, string torso, string legs)
    {
        return ClothingDef.clothingSets.Find(set => Fits(set.hat, hat) && Fits(set.torso, torso) && Fits(set.legs, legs));

        static bool Fits(string part, string worn) => part.Length == 0 || part == worn;
    }
}
