/*
 * Makes rare events happen on purpose. Meet rolls for a death, an illness, an island event or an
 * entry from one of two tables, names it in the log and runs it. The tables differ in where they
 * may be used: one is kept for the main house, the other is open wherever a household is loaded.
 */
using Screens;

namespace Harness.Careless;

public sealed partial class CarelessPlayer
{
    /// <summary>What otherwise comes by itself, but so seldom that hardly a run would meet it.</summary>
    private static readonly (string Name, Action Happen)[] s_atHome =
    [
        ("matchmaking", Matchmake),
        ("the phone's services", PhoneServiceScreen.ShowPhoneScreenCheat),
        ("a birth", VillagerManager.CheatImpregnateInstant),
        ("triplets", VillagerManager.CheatImpregnateTripletsInstant),
        ("a letter", VillagerManager.CheatDailyEmailContent),
        ("a letter from college", VillagerManager.CheatCollegeEmailContent),
        ("a dating letter", Island.AddDatingEmail),
        ("a broken dryer", Island.MakeDryerBreak),
        ("a burning stove", Island.MakeStoveFire),
        ("a broken sink", Island.MakeBRSinkBreak),
        ("broken computers", Island.MakeComputerBreak),
        ("ants", Island.MakeAnts),
        ("no internet", Island.BreakInternet),
        ("the ghost", VisitorCheats.SpawnGhostGirl),
        ("flickering lights", VisitorCheats.GhostGirlLights),
        ("a finished to-do list", TodoManager.CheatProgressComplete),
        ("the next to-do list", TodoManager.CheatTimerReset),
        ("a turn at the wheel", RoulettePopup.CheatRoulette),
        ("a find", CollectiblesManager.SpawnRandomCollectibleCheat),
    ];

    /// <summary>
    /// Meet draws from these without asking which house is open, so an entry that needs the main
    /// house belongs in the other table.
    /// </summary>
    private static readonly (string Name, Action Happen)[] s_anywhere =
    [
        ("a salary", HiredHelp.RenewEmployeeSalaries),
        ("a resort story", ResortStoryEventsManager.TriggerNextStoryEventCheat),
        ("a guest", VisitorCheats.SpawnGuest),
        ("a find on a trip", CollectiblesManager.SpawnTripCollectable),
        ("the end of a trip", static () => FamilyTripTimer.SetTimer(0)),
        ("points of a trip", static () => TripPoints.SetPoints(GameSave.FamilyTripPoints + 30)),
    ];

    private void Meet()
    {
        // The events reach into the loaded household, so nothing is tried in the menu or between
        // scenes.
        if (!GameController.Ready || HeadlessGame.IsBetweenScenes || !VillagerManager.IsNotNull())
            return;
        // Of eight rolls, 0 is a death, 1 an illness, 2 and 3 something from anywhere, 4 and 5 an
        // island event, 6 and 7 something at home. A death needs at least five persons and pets,
        // so that the household isn't emptied; failing that, 0 falls through to the rolls for
        // anywhere. Outside the main house, 4 to 7 do nothing.
        List<AbstractVillager> all = [.. VillagerManager.Instance.villagers, .. VillagerManager.Instance.Pets];
        (string name, Action happen) = _random.Next(8) switch
        {
            0 when all.Count > 4 && Pick(all) is var one => ($"the death of {one.Name}", () => one.Health = 0),
            1 when all.Count > 0 && Pick(all) is var one => ($"an illness of {one.Name}", () => FallIll(one)),
            < 4 => Pick(s_anywhere),
            < 6 when GameController.IsMainHouse() && Pick([.. IslandEventsManager.IslandEvents().Keys]) is var id =>
                ($"the event {id}", () => IslandEventsManager.TriggerIslandEvent(id)),
            _ when GameController.IsMainHouse() => Pick(s_atHome),
            _ => ("nothing", static () => { }),
        };
        // Logged before it happens, so that a failure in it can be traced to its name.
        Tell($"meets {name}");
        // A cheat opens its window at once, over any other. What the game opens by itself waits for a free moment.
        _game.LastInput = _game.Time.Elapsed;
        happen();
    }

    // The game offers it to nobody who is married.
    private static void Matchmake()
    {
        if (GameSave.FamilyTree.CanMarry())
            VillagerManager.CheatShowDatingScene();
    }

    /// <summary>
    /// A pet is also marked as sick; a person gets only the low health and the hunger.
    /// </summary>
    private static void FallIll(AbstractVillager one)
    {
        (one as Pet)?.SetIsSick(isSick: true);
        // The lower value wins, so this doesn't heal: 80 becomes 30, but 12 stays 12.
        one.Health = Math.Min(one.Health, 30);
        one.Hunger = 90;
    }
}
