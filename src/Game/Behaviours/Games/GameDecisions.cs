using Engine;
using static HouseQueries;
using static PlanVerbs;

/// <summary>Games, music and exercise.</summary>
internal static class GameDecisions
{
    private const int MostPlayers = 3;

    private static readonly string[] s_arcade = ["PlayingPinball", "PlayingPachinko", "PlayingSlots"];

    public static IEnumerable<Decision> Table() =>
    [
        new("PlayingPinballGames", person => person.InsertAnyOrGiveUp(
            s_arcade.Where(game => DataStorage.FindPlan(game) is { } plan && person.CanDoBehaviour(plan.requirements, plan.id)
                && SeatSearch.CanBegin(plan, person)))),
        ByFacingOrGiveUp("PlayingPachinkoDirection", "Sub-PlayingPachinko-NW", "Sub-PlayingPachinko-NE"),
        ByFacingOrGiveUp("RunningOnTreadmill", "Sub-RunningOnTreadmill-0", "Sub-RunningOnTreadmill-1"),
        new("WorkoutTreadmill", WorkOut),
        new("UseTelescope", UseTelescope),
        new("UseTelescopeForISS", WatchSpaceStation),
        new("PlayingGuitar", PlayGuitar),
        new("PlayingPiano", person => PlayInstrument(person, "PianoFurn", "Sub-PlayingPiano", "MakeFurnitureStatHappens")),
        new("PlayingDrums", person => PlayInstrument(person, "DrumSetFurn", "Sub-PlayingDrums", "")),
        new("Dance", Dance),
        new("PlayingFoosball", person => person.UseRandom("FoosballTableSFurn")),
        new("PlayingPooltable", person => person.UseRandom("PoolTableFurn")),
        new("PlayingPooltableOrient", PlayPool),
        new("PingpongDispatch", AskToPlayPingpong),
        new("PlayingPingpong", GoToPingpong),
        new("PlayPingpong", PlayPingpong),
        new("PlayingBoardGame", PlayBoardGame),
        new("PlayingBoardGameFindSeat", SitAtBoardGame),
        new("PlayingBoardGameDispatch", CallToBoardGame),
        new("PlayingBoardGameLoop", person => person.Insert(
            CountPlaying() > 1 ? "Sub-PlayingBoardGameFirstLoop" : "Sub-PlayingBoardGameFirstB")),
        new("SetCarousel", RideCarousel),
        new("SetDreidel", SpinDreidel),
        new("IsDreidelFree", TakeAnySeat),
    ];

    /// <summary>Inserts one plan if the plan object faces "SE", else the other. Gives up without a plan object.</summary>
    private static Decision ByFacingOrGiveUp(string label, string southEast, string otherwise)
    {
        return new(label, person => person.InsertOrGiveUp(person.planObject != null, person.PlanObjectFaces("SE") ? southEast : otherwise));
    }

    private static void WorkOut(Villager person)
    {
        person.Insert(person.PlanObjectFaces("SE") ? "Sub-WorkoutTreadmill-0" : "Sub-WorkoutTreadmill-1");
        person.Append("WorkoutTreadmillPlanA");
    }

    private static void UseTelescope(Villager person)
    {
        person.Insert(LightSourceManager.IsNight ? "Sub-UseTelescope-0" : "Sub-UseTelescope-1");
        person.Append(person.PlanObjectFaces("SE") ? "Sub-UseTelescope-2" : "Sub-UseTelescope-3");
    }

    private static void WatchSpaceStation(Villager person)
    {
        person.Insert(person.PlanObjectFaces("SE") ? "Sub-UseTelescope-2" : "Sub-UseTelescope-3");
        person.Append("UseTelescopeForISSPlanA");
    }

    private static void PlayPool(Villager person)
    {
        for (int shots = 3 + RandomController.GetInt(2, 0); shots > 0; shots--)
            person.Insert(person.PlanObjectFaces("SE") ? "Sub-PlayingPooltableSE" : "Sub-PlayingPooltableNW");
    }

    private static void GoToPingpong(Villager person)
    {
        // Two who play together meet at the table that they were called to.
        if (person.planObject is PingPongInterObject table)
            person.UseIfFree(table);
        else
            person.UseRandom("PingpongTable");
    }

    private static void RideCarousel(Villager person)
    {
        person.SetPlanObject("CarouselEdge");
        if (person.planObject != null)
            person.Append(person.PlanObjectFaces("SE") ? "Sub-Carousel-NW" : "Sub-Carousel-NE");
    }

    private static void PlayGuitar(Villager person)
    {
        if (!person.TakeSeat("Guitar", out PlaceableInteractiveObject? guitar, findNearest: true))
        {
            person.UseOrGiveUp(guitar);
            if (person.planObject is not null)
                person.Append("Sub-PlayingGuitar-0");
            return;
        }

        person.Insert(guitar!.identifier == "GuitarAcousticStd" ? "Sub-PlayingGuitar-1" : "Sub-PlayingGuitar-2");
        person.Append("Sub-PlayingGuitar-3");
        person.Append("PlayingGuitarPlanA");
    }

    /// <param name="afterwards">A plan to append last, or "".</param>
    private static void PlayInstrument(Villager person, string type, string basePlan, string afterwards)
    {
        person.SetPlanObject(type);
        if (person.planObject is null)
            return;
        if (!FurnitureOnMapManager.Instance.LinkPeepToFurniture(person.planObject, person, out person.planSeat))
        {
            person.Append(basePlan + "-0");
            return;
        }

        person.Append(basePlan + (person.PlanObjectFaces("SE") ? "-1" : "-2"));
        if (afterwards.Length > 0)
            person.Append(afterwards);
    }

    private static void AskToPlayPingpong(Villager person)
    {
        bool isAsTold = person.IsDoingAsTold;
        person.UseRandom("PingpongTable");
        if (person.planObject is not { } table)
            return;
        // Guests and the family don't play together, so that one free place is too few.
        if (VillagerManager.Instance.Everybody.Any(other =>
            other.IsGuest() != person.IsGuest() && table.DoesSemaphoreContain(other.Identifier)))
        {
            person.GiveWay();
            return;
        }

        VillagerManager.Instance.MakeAllVillagersDoIt("PlayingPingpong", person, table, 0, int.MaxValue, VillagerGender.none, 2);
        if (isAsTold && person.GetCurrentPlanId() != "PlayingPingpong")
            person.Remark("eSayNobodyPlays");
    }

    /// <summary>Begins when both are there.</summary>
    private static void PlayPingpong(Villager person)
    {
        if (FindOpponent(person) is not { } other)
            person.GiveUp();
        else if (other.CurrentStep?.action == "go")
            person.Insert("Sub-PlayingPingpong-Wait");
        else
            person.Append(person.PlanObjectFaces("SW") == (person.planObject?.ValueOfSemaphoreContain(person.Identifier) == "Pingpong0")
                ? "PlayPingpong-SE" : "PlayPingpong-SW");
    }

    /// <returns>Whoever plays at the same table or is on the way there, or null.</returns>
    internal static Villager? FindOpponent(Villager player) => VillagerManager.Instance.Everybody.FirstOrDefault(other =>
        other != player && other.planObject == player.planObject && other.GetBev() == "PlayingPingpong");

    private static void SpinDreidel(Villager person)
    {
        if (!person.TakeSeat("Dreidel", out PlaceableInteractiveObject? dreidel, findNearest: true))
        {
            person.GiveWay();
            return;
        }

        VillagerManager.Instance.MakeSomeVillagersDo("Sub-Dreidel", 99, AgeSelecter.anyAge, VillagerGender.none, dreidel, MostPlayers, "");
        person.SetIdlePlanWithObject("Sub-Dreidel-First", dreidel, forgetPlans: true, triggerAbort: true);
    }

    private static void TakeAnySeat(Villager person)
    {
        if (person.planObject?.IsSemaphoreFree("", person.Identifier, out int seat) == true)
            person.planSeat = seat;
        else
            person.GiveUp();
    }

    private static int CountPlaying() => VillagerManager.Instance.GetAmountOfVillagerDoing("PlayingBoardGame", default);

    /// <summary>The first player sets the game up; others can only join while it is on the table.</summary>
    private static void PlayBoardGame(Villager person)
    {
        // The house never hears of a game that was left behind and is gone by now.
        bool isLaid = KitchenTable?.PropIsActive("Game") == true, isFirst = CountPlaying() < 2;
        if (!isLaid && !(isFirst && LayOutGame(person)))
        {
            person.GiveUp();
            return;
        }

        person.Append("Sub-PlayingBoardGame0");
        person.Append(isFirst ? "Sub-PlayingBoardGameFirstA" : "Sub-PlayingBoardGame1");
        person.Append("PlayingBoardGamePlanA");
    }

    private static void SitAtBoardGame(Villager person)
    {
        person.ReleaseSemaphore();
        person.planSeat = Enumerable.Range(0, 4)
            .Reverse()
            .Append(-1)
            .First(seat => seat < 0 || KitchenTable?.IsSemaphoreFree($"Seat{seat}", person.Identifier) == true);
        if (person.planSeat < 0)
            person.StartPlan("Sub-PlayingBoardGame-NoSeat");
        person.planObject = KitchenTable;
    }

    private static void CallToBoardGame(Villager person)
    {
        person.planObject = FurnitureOnMapManager.Instance.FindFurnPeepIsUsing("KidsToysFurn", person) ?? FindBoardGame(person);
        List<Villager> others = person.planObject is null ? [] : [.. FindPlayers(person).Take(MostPlayers)];
        foreach (Villager other in others)
            other.StartPlan("PlayingBoardGame");
        if (others.Count == 0)
            person.GiveUp();
    }

    private static IEnumerable<Villager> FindPlayers(Villager person) => VillagerManager.Instance.villagers
        .Where(other => other != person && other.CanJoin() && other.HasTimeFor("PlayingBoardGame") && other.IsNotAdult());

    private static bool LayOutGame(Villager person)
    {
        if (!FindPlayers(person).Any() || FindBoardGame(person) is not { } game || !person.TryReserve(game))
            return false;
        person.planObject = game;
        person.Append("Sub-PlayingBoardGameFirst");
        return true;
    }

    private static PlaceableInteractiveObject? FindBoardGame(Villager person)
    {
        FurnitureOnMapManager.Instance.FindFurniture(
            "KidsToysFurn",
            person.Position,
            out PlaceableInteractiveObject? game,
            ignoreId: "Sandbox");
        return game.Ref();
    }

    private static void Dance(Villager person)
    {
        if (person.Dislikes(VillagerLikes.dancing))
            person.GiveUp();
        else if (person.Likes(VillagerLikes.jumping))
            person.Append("Sub-DanceJumpInstead");
        else
            person.Append(RandomController.Chance(6) ? "Sub-Dance1" : RandomController.Chance(15) ? "Sub-Dance3" : "Sub-Dance2");
    }
}
