// Who lives alone may look for somebody.
public partial class VillagerManager
{
    /// <summary>Shows who would like to meet this person.</summary>
    public static void ShowDatingScene(Villager vil, PeepOrientation orientation)
    {
    }

    /// <summary>Asks whom this person would like to meet.</summary>
    public static void ShowDatingProfileScene(Villager vil)
    {
    }
}
