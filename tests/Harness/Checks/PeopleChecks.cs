using System.Numerics;
using Engine;
using Navigation;

namespace Harness.Checks;

/// <summary>Persons and pets who do nothing, never finish, or are where nobody can be.</summary>
internal static class PeopleChecks
{
    /// <summary>Seconds that a step may last beyond its own time, and that a stroll goes on until there is room to stop.</summary>
    private const double Leeway = 5, Overtime = 10;

    /// <summary>Seconds for the longest way at the slowest pace, or for waiting until others come or a window closes.</summary>
    private const double Patience = 180;

    private const double Minute = 60;

    private const double LongestIdleness = 8, LongestInWall = 15, Blink = 3;

    /// <summary>The profile says "starving" from here on; and this is food for weeks.</summary>
    private const int Starving = 80, MuchFood = 100;

    /// <summary>Seconds until a hungry person has finished what they do, has cooked, and has eaten more than once.</summary>
    private const double LongestHunger = 600;

    private static readonly string[] s_untimedSteps =
    [
        "go", "go to point", "go to peep", "go to random peep", "go to random pet", "follow villager", "meet",
        "wait for peeps with plan", "career roulette", "read mail", "write to player", "trigger phone dialog",
    ];

    public static IEnumerable<Check> Table(HeadlessGame game) =>
    [
        new("Idle", "Somebody just stands there", () => Here().Where(one => one.Plans.Count == 0)
            .Select(one => new Finding(one, one.Name, LongestIdleness))),
        new("Stuck", "Somebody never finishes what they do", FindStuck),
        new("Restless", "Somebody begins one thing after another", new PlanBook(game).FindRestless),
        new("InWall", "Somebody stands in a wall", FindInWalls),
        new("Hanging", "Somebody still hangs from my hand, which has let go", () => Input.IsButtonHeld(0) ? [] : Here()
            .Where(one => one.Dragging).Select(one => new Finding(one, one.Name, Blink))),
        new("Twice", "Somebody is there twice", () => Here().Where(one => one is Pet or Villager { IsTempWorker: false })
            .GroupBy(one => one.Identifier).Where(group => group.Count() > 1)
            .Select(group => new Finding(group.Key, group.First().Name, Blink))),
        new("Missing", "Somebody of the family isn't there", FindMissing),
        new("CutOff", "Somebody can't get to the others", FindCutOff) { Every = Minute },
        new("Starving", "Somebody starves beside food", () => Here()
            .Where(one => one.Hunger >= Starving && one.IsAlive() && GameSave.GetCurrency(FoodOf(one)) > MuchFood)
            .Select(one => new Finding(one, $"{one.Name} with {one.Hunger} %", LongestHunger))),
        new("EmptyHands", "Somebody carries what doesn't exist", () => Here()
            .Where(one => one.carryingObjects.Exists(held => held.obj == null))
            .Select(one => new Finding(one, $"{one.Name} {string.Join(", ", one.GetCarryingObjectIds())}", Blink))),
    ];

    internal static IEnumerable<AbstractVillager> Here() => Watchfulness.HasWorld
        ? VillagerManager.Instance.Everybody.Concat<AbstractVillager>(VillagerManager.Instance.Pets)
            .Where(one => one != null && one.IsHere() && one.Owner.ActiveInHierarchy)
        : [];

    private static string FoodOf(AbstractVillager one) => one is Pet ? Currency.PetFood : Currency.Food;

    private static IEnumerable<Finding> FindStuck() =>
        from person in Here().OfType<Villager>()
        where person.CurrentStep is not null && !person.Dragging
        let allowed = TimeAllowed(person)
        // Game time stands still during a film, for example.
        where (GameSystem.GetGameDateTime() - person.jobStepStartedAt).TotalSeconds > allowed
        select new Finding((person, person.CurrentStep), Describe(person), allowed);

    private static double TimeAllowed(Villager person) => person.CurrentStep! switch
    {
        { action: var action } when s_untimedSteps.Contains(action) => Patience,
        { action: "wander", data: var data } => data.time + data.timeRandom + Overtime + Leeway,
        { data: var data } => Math.Max(person.Plans.Count > 0 ? person.Plans[0].CurrentTime() : 0, data.time + data.timeRandom) + Leeway,
    };

    /// <summary>Nobody can walk where a stool, a toilet or a tub is built in, yet one may sit or swim there.</summary>
    private static IEnumerable<Finding> FindInWalls() =>
        from person in Here().OfType<Villager>()
        where !person.IsHidden() && !person.Dragging && person.CurrentStep is not ({ action: "swim" } or { data.miscStr: "Swim" })
            && !HvGrid.Instance.NodeFromWorldPoint(person.Position).IsWalkable
            && ObjectLook.FindSeat(person.Position.AsVector2()) is null
        select new Finding((person, person.Position), $"{Describe(person)} at {person.Position}", LongestInWall);

    private static IEnumerable<Finding> FindMissing() => !Watchfulness.HasWorld || !GameController.IsMainHouse() ? [] :
        from saved in GameSave.Villagers
        where saved.Exists && !saved.LeftHome && !VillagerManager.Instance.villagers.Exists(person => person.UniqueId == saved.uniqueId)
        select new Finding(saved.uniqueId, saved.name, Patience);

    private static IEnumerable<Finding> FindCutOff()
    {
        AbstractVillager[] walkers = [.. Here().Where(one => !one.IsHidden() && !one.Dragging && CellOf(one).IsWalkable)];
        if (walkers.Length < 2)
            return [];
        // Most stand in the larger part.
        HashSet<Node> reached = Flood(CellOf(walkers[0]));
        AbstractVillager[] beyond = Array.FindAll(walkers, one => !reached.Contains(CellOf(one)));
        if (beyond.Length * 2 > walkers.Length)
            beyond = Array.FindAll(walkers, one => reached.Contains(CellOf(one)));
        return beyond.Select(one => new Finding(one, $"{one.Name} at {one.Position}", Minute));
    }

    private static HvNode CellOf(AbstractVillager one) => HvGrid.Instance.NodeFromWorldPoint(one.Position);

    private static HashSet<Node> Flood(Node start)
    {
        HashSet<Node> reached = [start];
        for (Stack<Node> open = new([start]); open.TryPop(out Node? at);)
            foreach (Node next in HvGrid.Instance.GetNeighbours(at))
                if (next.IsWalkable && reached.Add(next))
                    open.Push(next);
        return reached;
    }

    internal static string Describe(Villager person) =>
        $"{person.Name} in {person.GetBev()} {person.GetBevStep()} {person.CurrentStep?.action} {person.CurrentStep?.data.miscStr}";
}
