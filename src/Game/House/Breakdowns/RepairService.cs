/// <summary>A repair service in the phone book.</summary>
/// <param name="Id">The key of its price and texts.</param>
/// <param name="Job">The plan with which its worker arrives. The save keeps called workers by it.</param>
/// <param name="CountsAsRepair">Whether calling it counts toward the goals for repairs.</param>
internal sealed record RepairService(string Id, string Job, VillagerType Worker, bool CountsAsRepair = true)
{
    public static readonly RepairService Plumber = new("Plumber", "PlumbingRepair", VillagerType.plumbingRepair);
    public static readonly RepairService Appliance = new("Appliance", "ApplianceRepair", VillagerType.applianceRepair);
    public static readonly RepairService Exterminator =
        new("Exterminator", "TechFixingBugs", VillagerType.exterminatingPest, CountsAsRepair: false);
    public static readonly RepairService Internet = new("Internet", "TechFixingInternet", VillagerType.internetRepair);
    public static readonly RepairService Computer = new("Computer", "ComputerRepair", VillagerType.computerRepair);
    public static readonly RepairService CableTV = new("CableTV", "TechFixingCable", VillagerType.cableRepair);

    /// <summary>Whoever repairs the computer also brings back the internet.</summary>
    public bool Mends(Breakdown breakdown) => breakdown.Service == this || (this == Computer && breakdown.Service == Internet);

    /// <summary>In the order of the phone book.</summary>
    public static IReadOnlyList<RepairService> All { get; } = [Plumber, Appliance, Exterminator, Internet, Computer, CableTV];
}
