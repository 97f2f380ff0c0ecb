/*
 * Takes a person from the search for a workshop to the use of its tools. FindWorkRoom stores the
 * room in planRoom, GoToWorkshopSeat picks a free seat there into planSeat, and SitAtWorkbench
 * reads both, so they belong in that order. The tool methods depend only on what the household
 * owns, and the desk methods serve office work through a callback that receives the chosen plan.
 */
using Engine;
using Tessel.Extensions;

public partial class Villager
{
    /// <summary>
    /// Plan is only the ending that UseWorkshopTools puts behind Sub-WorkAnyWorkshop-, so the
    /// furnace leads to Sub-WorkAnyWorkshop-10.
    /// </summary>
    private static readonly (string Item, string Plan)[] s_workshopUpgrades =
    [
        ("WorkshopDrillpress", "8"), ("WorkshopFan", "9"), ("WorkshopFurnace", "10"), ("WorkshopGrinder", "11"), ("WorkshopLathe", "12"),
        ("WorkshopPartsbox", "13"), ("WorkshopRedToolbox", "14"), ("WorkshopToolwall", "15"), ("WorkshopPortableToolBox", "16"), ("WorkshopShopvac", "17"),
    ];

    /// <summary>Everybody has a favourite place at the bench.</summary>
    private int FavouriteBench => FirstName.Length % 2 == 1 ? 1 : 2;

    /// <summary>
    /// Whoever has a baby to care for does not search; planRoom is cleared so that no earlier room
    /// remains for later steps.
    /// </summary>
    internal void WorkInWorkshop()
    {
        if (!IsCaringForBaby())
        {
            FindWorkbench();
            return;
        }

        planRoom = null;
        Remark("eSayNotUpForIt");
        StartPlan("ShakeHead");
    }

    internal void FindWorkbench() => FindWorkRoom($"seat{FavouriteBench}Object");

    /// <summary>
    /// planRoom is overwritten even when the search fails, so afterwards it is either the new room
    /// or null.
    /// </summary>
    internal void FindWorkRoom(string withObject)
    {
        planRoom = RoomManager.instance.Ref()?.FindWorkRoom(withObject, this, null);
        if (planRoom == null)
            GiveUp();
    }

    internal void GoToWorkshopSeat()
    {
        // The favourite comes first and 3 minus it is the other: a first name of five letters
        // gives 1, then 2.
        int[] seats = [FavouriteBench, 3 - FavouriteBench];
        // Find returns 0 when neither seat is free, the same value as for no room, which is why
        // the seats count from 1.
        planSeat = planRoom == null ? 0 : Array.Find(seats, seat => planRoom!.IsSemaphoreFree($"WorkShopStation{seat}Seat", Identifier));
        InsertOrGiveUp(planSeat > 0, $"GoToSeat{planSeat}Object");
    }

    internal void SitAtWorkbench()
    {
        if (planRoom.Ref() is not { } room)
        {
            GiveUp();
            return;
        }

        // Anything but 1 or 2 would name a seat object outside the pair used here.
        if (planSeat is not (1 or 2))
            planSeat = 1;
        InsertPlanStepIntoCurrent(new PlanSteps
        {
            action = "wait",
            data = new PlanStepsData { time = 2, miscStr2 = "Sitting" + room.GetInteractiveObject($"seat{planSeat}Object").Ref()?.facingDirection },
        });
    }

    /// <summary>At most two of the tools that the household has bought.</summary>
    internal void UseWorkshopTools()
    {
        List<string> owned = [.. s_workshopUpgrades.Where(upgrade => Owns(upgrade.Item)).Select(upgrade => "Sub-WorkAnyWorkshop-" + upgrade.Plan)];
        // Plan 18 stands in only for a household with none of the tools, and then not every time.
        if (owned.Count == 0 && RandomController.Chance(50))
            Insert("Sub-WorkAnyWorkshop-18");
        // One tool gives one round. The draw does not remove anything, so two rounds may pick the
        // same plan.
        for (int i = 0; i < Math.Min(owned.Count, 2); i++)
            Insert(owned.Random()!);
    }

    internal void ChooseHobbyTools()
    {
        // Each call adds one plan at most, even if both tools of the pair are owned.
        InsertOwned(("WorkshopToolwall", "Sub-WorkingOnHobby-1"), ("WorkshopPartsbox", "Sub-WorkingOnHobby-1-2"));
        InsertOwned(("WorkshopRedToolbox", "Sub-WorkingOnHobby-2"), ("WorkshopPortableToolBox", "Sub-WorkingOnHobby-2-2"));
        if (OwnsAny("WorkshopFurnace", "WorkshopDrillpress"))
            Insert("Sub-WorkingOnHobby-3");
        // The lathe gets its turn when the roll fails as well as when there is no shopvac, so at
        // most one of the two plans is inserted.
        if (RandomController.Chance(50) && Owns("WorkshopShopvac"))
            Insert("Sub-WorkingOnHobby-4");
        else if (Owns("WorkshopLathe"))
            Insert("Sub-WorkingOnHobby-5");
    }

    /// <summary>Does one plan at a desk and another when all else is done; where both desks are taken, something else.</summary>
    internal void UseDeskFor(string atFirst, string atSecond, string withoutDesk, string afterwards) => UseDeskThen(
        plan =>
        {
            Insert(plan);
            // The fallback is recognised by its name, so withoutDesk must differ from both desk
            // plans. It leaves planSeat alone and gets no closing plan.
            if (plan == withoutDesk)
                return;
            planSeat = 0;
            Append(afterwards);
        },
        atFirst, atSecond, withoutDesk);

    internal void UseDeskThen(Action<string> go, string atFirst, string atSecond, string withoutDesk)
    {
        // The work station is selected before AtDesk turns the outcome into one of the three
        // plans.
        SelectOfficeWorkStation();
        go(AtDesk(atFirst, atSecond, withoutDesk));
    }

    /// <summary>One of the plans whose tool is there.</summary>
    private void InsertOwned(params (string Item, string Plan)[] choices)
    {
        // The count test keeps Random away from an empty list; with no tool owned nothing is
        // inserted.
        if (choices.Where(choice => Owns(choice.Item)).Select(choice => choice.Plan).ToList() is { Count: > 0 } owned)
            Insert(owned.Random()!);
    }
}
