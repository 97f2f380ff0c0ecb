/// <summary>The stats that finishing a behaviour can change, by their names in plans.</summary>
internal static class BehaviourStats
{
    public static readonly Dictionary<string, Action<VillagerSave, int>> Adjusters = new()
    {
        ["Energy"] = (status, amount) => status.energy += amount,
        ["Happiness"] = (status, amount) => status.happiness += amount,
        ["HT"] = (status, amount) => status.happinessTrend += amount,
        ["Fullness"] = (status, amount) => status.hunger += amount,
        ["Dirtiness"] = (status, amount) => status.dirtiness += amount,
        ["Poo"] = (status, amount) => status.poo += amount,
        ["Fertility"] = (status, amount) => status.fertility += amount,
        ["Health"] = (status, amount) => status.health += amount,
    };
}
