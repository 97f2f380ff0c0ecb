using Engine;

/// <summary>The persons and pets of the house.</summary>
public partial class VillagerManager : Component
{
    /// <summary>By guest: until when a behaviour has to wait, in game time. Never saved.</summary>
    public static Dictionary<string, Dictionary<string, DateTime>> GuestBehaviourCooldowns { get; } = [];

    /// <summary>The ids of the guests in the scene.</summary>
    public static IEnumerable<int> GuestIds => [];

    public static string GenerateVillagerName(VillagerGender gender) => "";

    public static int GetWorkingAdultPopulation() => 0;

    /// <summary>Whether the scene has its household.</summary>
    public static bool IsReady { get; private set; }
}
