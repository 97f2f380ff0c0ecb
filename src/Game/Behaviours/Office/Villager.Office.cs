using Engine;
using static OfficeDecisions;
using static PlanVerbs;

public partial class Villager
{
    /// <summary>Reserves the person's favourite desk, or else the other one.</summary>
    public void SelectOfficeWorkStation()
    {
        string[] desks = GameController.IsSecondHouse() ? [FirstDesk]
            : PrefersFirstDesk() ? [FirstDesk, SecondDesk]
            : [SecondDesk, FirstDesk];
        if (Array.Exists(desks, desk => Desk(desk) is null) || Breakdowns.Computer.IsActive)
        {
            Log.Warning("OfficeWorkStations not found");
            return;
        }

        if (Array.Find(desks, desk => Desk(desk)!.IsSemaphoreFree(desk, Identifier)) is { } free)
            OccupySemaphore(free);

        // Everybody has a favourite, unless the player put them at a desk.
        bool PrefersFirstDesk() => IsAt(FirstDesk) || !IsAt(SecondDesk) && FirstName.Length % 2 == 1;

        bool IsAt(string desk) => Desk(desk) is HotspotComputers computer && computer.IsAtSeat(this);
    }

    public void InsertOfficeUpgradePlans() =>
        InsertUpgradePlans(
            this,
            OfficeUpgrades,
            "Sub-OfficeCarreerUpgrade",
            AnyOf("Sub-OfficeCarreerNoUpgrade", "Sub-OfficeCarreerNoUpgradeAlt"));

    public void InsertKitchenUpgradePlans() =>
        InsertUpgradePlans(this, KitchenUpgrades, "Sub-WorkKitchenUpgrade", RandomController.Chance(50) ? "Sub-WorkKitchenNoUpgrade" : "");

    internal void ChangeOfCareerSuccessOffice() => this.Insert(FinishesPiece()
        ? AtDesk(this, "Sub-OfficeCarreerWork0", "Sub-OfficeCarreerWork1", "Sub-OfficeCarreerWorkNoStation")
        : "Sub-WorkFail");

    internal void ChangeOfCareerSuccessKitchen()
    {
        if (FinishesPiece())
            return;
        StartPlan("Sub-WorkFail");
        this.Append("Sub-WorkKitchenCleanUp");
    }
}
