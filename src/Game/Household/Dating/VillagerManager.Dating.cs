// Dating, for a person who lives alone.
public partial class VillagerManager
{
    /// <summary>Shows a dating candidate for this person.</summary>
    public static void ShowDatingScene(Villager vil, PeepOrientation orientation)
    {
    }

    /// <summary>Asks whom this person would like to meet.</summary>
    public static void ShowDatingProfileScene(Villager vil)
    {
    }
}
