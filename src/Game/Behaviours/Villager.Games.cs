/*
 * Starts music, dancing and games, alone or with others. Solo pastimes look for a piece and a
 * seat, and choose their plans by whether the seat was had and how the piece stands. For the board
 * game, PlayBoardGame lets the first player lay it out through LayOutGame, SitAtBoardGame picks a
 * seat at the kitchen table, and CallToBoardGame brings in the other children. Seat and piece are
 * passed on in planSeat and planObject.
 */
using Engine;
using Tessel.Extensions;

public partial class Villager
{
    /// <summary>
    /// Counts the others, not the one who calls them: three guests and the caller fill the four
    /// seats that SitAtBoardGame tries.
    /// </summary>
    private const int MostPlayers = 3;

    internal void InsertAnyOrGiveUp(IEnumerable<string> plans)
    {
        // The list is built once, so a lazy sequence is not run a second time for the draw.
        if (plans.ToList() is { Count: > 0 } possible)
            Insert(possible.Random()!);
        else
            GiveUp();
    }

    /// <summary>Any piece of a kind, if there is room at it.</summary>
    internal void TakeFreePiece(string type)
    {
        // Only this one random piece is tried; if it is full, no second one is looked for.
        PlaceableInteractiveObject? piece = FurnitureOnMapManager.Instance.GetRandomFurnitureOfType(type);
        UseOrGiveUp(Takes(piece) ? piece : null);
    }

    internal void PlayGuitar()
    {
        if (!TakeSeat("Guitar", out PlaceableInteractiveObject? guitar, findNearest: true))
        {
            // A guitar that exists but is taken still becomes planObject and leads to plan 0; with
            // none at all this gives up.
            UseOrGiveUp(guitar);
            if (planObject is not null)
                Append("Sub-PlayingGuitar-0");
            return;
        }

        Insert(guitar!.identifier == "GuitarAcousticStd" ? "Sub-PlayingGuitar-1" : "Sub-PlayingGuitar-2");
        Append("Sub-PlayingGuitar-3");
        Append("PlayingGuitarPlanA");
    }

    /// <param name="afterwards">Follows when all else is done; empty for nothing.</param>
    internal void PlayInstrument(string type, string basePlan, string afterwards)
    {
        SetPlanObject(type);
        if (planObject is null)
            return;
        // Writes planSeat whether or not a seat was found, so the result has to be checked before
        // the seat is used.
        if (!FurnitureOnMapManager.Instance.LinkPeepToFurniture(planObject, this, out planSeat))
        {
            Append(basePlan + "-0");
            return;
        }

        Append(basePlan + (PlanObjectFaces("SE") ? "-1" : "-2"));
        if (afterwards.Length > 0)
            Append(afterwards);
    }

    internal void Dance()
    {
        // Dislike of dancing wins over a love of jumping. The second roll happens only after the
        // first fails, so in percent Sub-Dance3 comes to about 14 (15 of the remaining 94) and
        // Sub-Dance2 to about 80.
        if (Dislikes(VillagerLikes.dancing))
            GiveUp();
        else if (Likes(VillagerLikes.jumping))
            Append("Sub-DanceJumpInstead");
        else
            Append(RandomController.Chance(6) ? "Sub-Dance1" : RandomController.Chance(15) ? "Sub-Dance3" : "Sub-Dance2");
    }

    internal void AskToPlayPingpong()
    {
        PlaceableInteractiveObject? table = FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("PingpongTable");
        // Takes is false for null, so the table is known to exist in the call.
        if (Takes(table))
            VillagerManager.Instance.MakeAllVillagersDoIt("PlayingPingpong", this, table!, 0, int.MaxValue, VillagerGender.none, 2);
        else
            GiveUp();
    }

    internal void SpinDreidel()
    {
        if (!TakeSeat("Dreidel", out PlaceableInteractiveObject? dreidel, findNearest: true))
        {
            GiveUp();
            return;
        }

        VillagerManager.Instance.MakeSomeVillagersDo("Sub-Dreidel", 99, AgeSelecter.anyAge, VillagerGender.none, dreidel, MostPlayers, "");
        SetIdlePlanWithObject("Sub-Dreidel-First", dreidel, true, true);
    }

    internal void TakeAnySeat()
    {
        // With no planObject the comparison with true fails and this gives up; planSeat changes
        // only on success.
        if (planObject.Ref()?.IsSemaphoreFree("", Identifier, out int seat) == true)
            planSeat = seat;
        else
            GiveUp();
    }

    internal static int CountPlaying() => VillagerManager.Instance.GetAmountOfVillagerDoing("PlayingBoardGame", default);

    /// <summary>The first one lays the game out; others only join while it lies there.</summary>
    internal void PlayBoardGame()
    {
        bool isLaid = House.PropIsActive("Game"), isFirst = CountPlaying() < 2;
        // LayOutGame runs only for the first player and only if no game lies there, and its own
        // plan is added before those below. A later player who finds no game gives up.
        if (!isLaid && !(isFirst && LayOutGame()))
        {
            GiveUp();
            return;
        }

        Append("Sub-PlayingBoardGame0");
        Append(isFirst ? "Sub-PlayingBoardGameFirstA" : "Sub-PlayingBoardGame1");
        Append("PlayingBoardGamePlanA");
    }

    internal void SitAtBoardGame()
    {
        // Tries seats 3, 2, 1, 0 and then -1, which matches without a test, so First cannot throw.
        // With 3 and 2 taken the result is 1; without a kitchen table it is -1.
        planSeat = Enumerable.Range(0, 4).Reverse().Append(-1).First(seat => seat < 0 || KitchenTable?.IsSemaphoreFree($"Seat{seat}", Identifier) == true);
        if (planSeat < 0)
            StartPlan("Sub-PlayingBoardGame-NoSeat");
        planObject = KitchenTable;
    }

    internal void CallToBoardGame()
    {
        planObject = FurnitureOnMapManager.Instance.FindFurnPeepIsUsing("KidsToysFurn", this) ?? FindBoardGame();
        // Without a game the list stays empty, so one check further down covers both a missing
        // game and missing players.
        List<Villager> others = planObject is null ? [] : [.. VillagerManager.Instance.villagers
            .Where(other => other != this && other.Exists(checkLeftHome: true) && other.IsAlive() && other.IsNotAdult()).Take(MostPlayers)];
        foreach (Villager other in others)
            other.StartPlan("PlayingBoardGame");
        if (others.Count == 0)
            GiveUp();
    }

    private bool LayOutGame()
    {
        // On failure planObject is left as it was, since it is assigned only after all three
        // tests.
        if (VillagerManager.Instance.GetNumChildren() < 2 || FindBoardGame() is not { } game || !Takes(game))
            return false;
        planObject = game;
        Append("Sub-PlayingBoardGameFirst");
        return true;
    }

    private PlaceableInteractiveObject? FindBoardGame()
    {
        // The sandbox shares this furniture type but is no board game.
        FurnitureOnMapManager.Instance.FindFurniture("KidsToysFurn", Position, out PlaceableInteractiveObject? game, ignoreId: "Sandbox");
        return game.Ref();
    }
}
