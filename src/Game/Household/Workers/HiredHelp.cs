using CheatsMenu.Attributes;
using Engine;
using UI.Store;

/// <summary>The maid or the gardener of the house that is shown.</summary>
public sealed class HiredHelp
{
    private const string SalaryCheats = "Salaries", ResortCheats = "Resort";

    private HiredHelp()
    {
    }

    public static HiredHelp Maid { get; } = new() { Name = "Maid", Service = "MaidService", LeavingPlan = "MaidLeaving" };

    public static HiredHelp Gardener { get; } = new() { Name = "Gardener", Service = "GardeningService", LeavingPlan = "GardeningLeaving" };

    /// <summary>A text key, and the start of the names of the salary's item and tuning.</summary>
    public string Name { get; private init; } = "";

    /// <summary>The id of the bought item, and of the plan of a visit.</summary>
    public string Service { get; private init; } = "";

    public bool IsHired => this == Maid ? GameSave.MaidPurchased : GameSave.GardenerPurchased;

    public bool IsSalaryDue => IsHired && GameSystem.GetGameDateTime() > PaidUntil;

    /// <summary>Whether they come to work.</summary>
    public bool IsPaid => IsPaidAt(GameSystem.GetGameDateTime());

    /// <summary>Game time; the default value never falls due.</summary>
    public DateTime PaidUntil
    {
        get => this == Maid ? GameSave.MaidPaidTimer : GameSave.GardenerPaidTimer;
        set
        {
            if (this == Maid)
                GameSave.MaidPaidTimer = value;
            else
                GameSave.GardenerPaidTimer = value;
        }
    }

    private string LeavingPlan { get; init; } = "";

    public static bool IsContract(string itemId) =>
        itemId == GameSave.ServiceHere(Maid.Service) || itemId == GameSave.ServiceHere(Gardener.Service);

    /// <summary>Whether the house could count on them then. For an absence, ask for its beginning: nobody could pay during it.</summary>
    public bool IsPaidAt(DateTime time) => IsHired && (PaidUntil == default || time <= PaidUntil);

    /// <returns>The question before one of them is dismissed.</returns>
    /// <param name="name">The text key of their work.</param>
    public static string AskToFire(string name) => Utils.Localize("AskFire")
        .Replace("[value]", Utils.Localize(name).ToLowerInvariant(), StringComparison.Ordinal);

    public void Renew() => PaidUntil = GameSystem.GetGameDateTime().AddHours(WorkerContracts.Hours(Name));

    /// <summary>One who is at work goes at once; one who isn't comes to say goodbye.</summary>
    public void Fire()
    {
        VillagerManager household = VillagerManager.Instance;
        if (household.IsVisiting(WorkerJob.Find(Service).Type))
            household.RemoveTempWorkerDoing(Service);
        else
            household.GetWorkerTypeAndCount(LeavingPlan, setFocus: false, null);
        if (GameSave.GetServerInventoryItem(GameSave.ServiceHere(Service)) is { } contract)
            EventManager.Cloud.OnConsumeItem(contract);
        PaidUntil = default;
    }

    [Cheat("Renew Maid Salary", SalaryCheats)]
    public static void RenewMaidSalary() => Maid.FallDueIn(0);

    [Cheat("Renew Gardener Salary", SalaryCheats)]
    public static void RenewGardenerSalary() => Gardener.FallDueIn(0);

    [Cheat("Renew Employee Salaries", SalaryCheats)]
    public static void RenewEmployeeSalaries()
    {
        RenewMaidSalary();
        RenewGardenerSalary();
    }

    /// <summary>Leaves a date behind for a gardener who isn't hired.</summary>
    [Cheat("Salaries Bug Cheat", SalaryCheats)]
    public static void BugTest()
    {
        Maid.FallDueIn(60);
        if (!Gardener.IsHired)
            Gardener.PaidUntil = GameSystem.GetGameDateTime().AddHours(1);
        VillagerManager.Instance.GetRandomAdultVillagerBusyOrNot().Ref()?.ResetCareer(false);
    }

    [Cheat("Set Maid Timer (minutes)", ResortCheats)]
    public static void SetMaidTimerResort(int minutes) => Maid.FallDueIn(minutes);

    [Cheat("Set Gardener Timer (minutes)", ResortCheats)]
    public static void SetGardenerTimerResort(int minutes) => Gardener.FallDueIn(minutes);

    [Cheat("Set Auto Sprinklers Timer (minutes)", ResortCheats)]
    public static void SetSprinklerTimerResort(int minutes)
    {
        if (GameSave.AutoSprinklerPurchased)
            GameSave.ResortSprinklerPaidTimer = GameSystem.GetGameDateTime().AddMinutes(minutes);
    }

    private void FallDueIn(int minutes)
    {
        if (IsHired)
            PaidUntil = GameSystem.GetGameDateTime().AddMinutes(minutes);
    }
}
