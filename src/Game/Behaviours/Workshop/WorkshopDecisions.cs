/*
 * Ties decision labels to handlers for workshop, hobby and office desks. Table pairs each label
 * with a method or a lambda that receives the person, and all progress between decisions is kept
 * on that person, not here. FindWorkbench leads to planRoom, GoToWorkshopSeat turns that into
 * planSeat, and SitAtWorkbench uses both. The desk entries go through UseDeskThen, which selects a
 * work station and passes the resulting plan to a callback.
 */
using Tessel.Extensions;
using static HouseQueries;

/// <summary>Work and hobbies in the workshop and at the office computers.</summary>
internal static class WorkshopDecisions
{
    /// <summary>
    /// Item is the name asked of Owns, and Plan the ending of a Sub-WorkAnyWorkshop- plan. A new
    /// tool needs just a row here for UseWorkshopTools to offer it.
    /// </summary>
    private static readonly (string Item, string Plan)[] s_workshopUpgrades =
    [
        ("WorkshopDrillpress", "8"),
        ("WorkshopFan", "9"),
        ("WorkshopFurnace", "10"),
        ("WorkshopGrinder", "11"),
        ("WorkshopLathe", "12"),
        ("WorkshopPartsbox", "13"),
        ("WorkshopRedToolbox", "14"),
        ("WorkshopToolwall", "15"),
        ("WorkshopPortableToolBox", "16"),
        ("WorkshopShopvac", "17"),
    ];

    /// <summary>
    /// Builds new decisions at each call. The handlers keep no state of their own, so one table can
    /// serve many people.
    /// </summary>
    public static IEnumerable<Decision> Table() =>
    [
        new("WorkAnyWorkshop", WorkInWorkshop),
        new("WorkingOnHobby", FindWorkbench),
        new("WorkAnyWorkshop2", person =>
        {
            // FinishesPiece is called for its answer first, and the next round of work is inserted
            // only when it says no.
            if (!person.FinishesPiece())
                person.Insert("Sub-WorkAnyWorkshop-2");
        }),
        new("GoToWorkshopSeat", GoToWorkshopSeat),
        new("WorkshopSit", SitAtWorkbench),
        new("WorkAnyWorkshop8", UseWorkshopTools),
        new("WorkingOnHobby2", ChooseHobbyTools),
        new("ThinkingAboutWorkWorkroomFind", person => person.FindWorkRoom("workStation1Object")),
        new("ChattingOnline", person => UseDeskThen(
            person, person.Append, "Sub-ChattingOnline-1", "Sub-ChattingOnline-2", "Sub-ChattingOnline-0")),
        new("PlayingVideoGame", person => UseDeskFor(
            person, "Sub-PlayingVideoGame-0", "Sub-PlayingVideoGame-1", "Sub-CheckingFurnitureOnline-NoFree", "PlayingVideoGamePlanA")),
        new("BuyingDiapers", person => UseDeskFor(
            person, "Sub-BuyingDiapers-0", "Sub-BuyingDiapers-1", "Sub-BuyingDiapers-2", "BuyingDiapersPlanA")),
        new("ChildrenPlayOffice", person => UseDeskFor(
            person, "Sub-ChildrenPlayOfficeWS1", "Sub-ChildrenPlayOfficeWS2", "Sub-ChildrenPlayOfficeFail", "ChildrenPlayOfficePlanA")),
        new("PeepChooseWorkStationTeenStudy", person => OfficeDecisions.UseDesk(
            person, "Sub-TeenStudy1", "Sub-TeenStudy2", "Sub-TeenStudy-NoFree")),
        new("PeepChooseWorkStationTeenHomework", person => OfficeDecisions.UseDesk(
            person, "Sub-TeenHomework1", "Sub-TeenHomework2", "Sub-TeenStudy-NoFree")),
        new("PeepChooseWorkStationTeenOnlineExam", person => UseDeskThen(
            person, plan =>
            {
                // Without a desk the plan is started in its own right, while a desk plan is
                // inserted into the current one. The name compared must be the same as the last
                // argument below.
                if (plan == "Sub-TeenStudy-NoFree")
                    person.StartPlan(plan);
                else
                    person.Insert(plan);
            },
            "Sub-TeenOnlineExam1", "Sub-TeenOnlineExam2", "Sub-TeenStudy-NoFree")),
    ];

    /// <summary>Everybody has a favourite place at the bench.</summary>
    private static int FavouriteBench(Villager person) => person.FirstName.Length % 2 == 1 ? 1 : 2;

    /// <summary>
    /// Caring for a baby rules out the work: the room is cleared, the player is told, and the
    /// person shakes the head instead of searching.
    /// </summary>
    private static void WorkInWorkshop(Villager person)
    {
        if (!person.IsCaringForBaby())
        {
            FindWorkbench(person);
            return;
        }

        person.planRoom = null;
        person.Remark("eSayCaringForBaby");
        person.StartPlan("ShakeHead");
    }

    /// <summary>
    /// Asks for a room by the person's favourite seat object, seat1Object or seat2Object, according
    /// to the length of the first name.
    /// </summary>
    private static void FindWorkbench(Villager person) => person.FindWorkRoom($"seat{FavouriteBench(person)}Object");

    private static void GoToWorkshopSeat(Villager person)
    {
        // Puts the favourite first. For a first name of four letters that is 2, and 3 - 2 gives 1
        // as the second choice.
        int[] seats = [FavouriteBench(person), 3 - FavouriteBench(person)];
        // No room and no free seat both end as 0, since Find returns the default of int. The seat
        // check passes the person's Identifier along.
        person.planSeat = person.planRoom == null
            ? 0
            : Array.Find(seats, seat => person.planRoom.IsSemaphoreFree($"WorkShopStation{seat}Seat", person.Identifier));
        // The plan name is put together even for seat 0, but GoToSeat0Object is not inserted
        // because the condition is false then.
        person.InsertOrGiveUp(person.planSeat > 0, $"GoToSeat{person.planSeat}Object");
    }

    /// <summary>
    /// Needs the room from an earlier decision. The seat may be unset, but a missing room ends the
    /// behaviour.
    /// </summary>
    private static void SitAtWorkbench(Villager person)
    {
        if (person.planRoom is not { } room)
        {
            person.GiveUp();
            return;
        }

        // Keeps the object name below within seat1Object and seat2Object; any other value becomes
        // 1.
        if (person.planSeat is not (1 or 2))
            person.planSeat = 1;
        // The facing of the seat completes the name, such as SittingNE. If there is no such
        // object, the null adds nothing and plain Sitting remains.
        person.InsertPlanStepIntoCurrent(new PlanSteps
        {
            action = "wait",
            data = new PlanStepsData
            {
                time = 2,
                miscStr2 = "Sitting" + room.GetInteractiveObject($"seat{person.planSeat}Object")?.facingDirection,
            },
        });
    }

    /// <summary>At most two of the tools that the household has bought.</summary>
    private static void UseWorkshopTools(Villager person)
    {
        // Filtered afresh at each call, so a tool bought since the last time is included.
        List<string> owned =
            [.. s_workshopUpgrades.Where(upgrade => Owns(upgrade.Item)).Select(upgrade => "Sub-WorkAnyWorkshop-" + upgrade.Plan)];
        // The && skips the roll as soon as one tool is owned.
        if (owned.Count == 0 && RandomController.Chance(50))
            person.Insert("Sub-WorkAnyWorkshop-18");
        // The smaller of the count and 2 gives no round for an empty list, so Random has something
        // to draw from, and one round for a single tool.
        for (int i = 0; i < Math.Min(owned.Count, 2); i++)
            person.Insert(owned.Random()!);
    }

    /// <summary>
    /// Up to four plans can be inserted: one from each pair, one for the heavy machines, and one
    /// for shopvac or lathe. Owning none of these tools inserts nothing.
    /// </summary>
    private static void ChooseHobbyTools(Villager person)
    {
        InsertOwned(person, ("WorkshopToolwall", "Sub-WorkingOnHobby-1"), ("WorkshopPartsbox", "Sub-WorkingOnHobby-1-2"));
        InsertOwned(person, ("WorkshopRedToolbox", "Sub-WorkingOnHobby-2"), ("WorkshopPortableToolBox", "Sub-WorkingOnHobby-2-2"));
        // One plan covers both machines, so owning the two does not insert it twice.
        if (OwnsAny("WorkshopFurnace", "WorkshopDrillpress"))
            person.Insert("Sub-WorkingOnHobby-3");
        // Rolled before ownership is asked. A household with both tools gets one plan or the
        // other, and one with only the shopvac may get none.
        if (RandomController.Chance(50) && Owns("WorkshopShopvac"))
            person.Insert("Sub-WorkingOnHobby-4");
        else if (Owns("WorkshopLathe"))
            person.Insert("Sub-WorkingOnHobby-5");
    }

    /// <summary>Inserts the plan for the reserved desk and appends a closing plan, or inserts the fallback if no desk is free.</summary>
    private static void UseDeskFor(Villager person, string atFirst, string atSecond, string withoutDesk, string afterwards) => UseDeskThen(
        person, plan =>
        {
            // Inserted in either case, because the fallback is a plan like the others; only what
            // follows depends on having a desk.
            person.Insert(plan);
            if (plan == withoutDesk)
                return;
            // Reset only on the way with a desk, before the closing plan is queued behind
            // everything else.
            person.planSeat = 0;
            person.Append(afterwards);
        },
        atFirst, atSecond, withoutDesk);

    /// <summary>
    /// The callback decides how the plan is used: ChattingOnline appends it, UseDeskFor inserts it,
    /// and the online exam may start it.
    /// </summary>
    private static void UseDeskThen(Villager person, Action<string> go, string atFirst, string atSecond, string withoutDesk)
    {
        // Has to come before AtDesk, which names the plan for the person after the selection.
        person.SelectOfficeWorkStation();
        go(OfficeDecisions.AtDesk(person, atFirst, atSecond, withoutDesk));
    }

    /// <summary>Inserts a random one of the plans whose tool is owned.</summary>
    private static void InsertOwned(Villager person, params (string Item, string Plan)[] choices)
    {
        // Ownership filters before the draw, so the choice is among the usable plans and a single
        // owned tool is certain to be picked.
        if (choices.Where(choice => Owns(choice.Item)).Select(choice => choice.Plan).ToList() is { Count: > 0 } owned)
            person.Insert(owned.Random()!);
    }
}
