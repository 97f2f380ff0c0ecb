using System.Numerics;
using Navigation;
using TileMap;

/// <summary>In rain, storm and snow nobody stays in the open for pleasure, or uses what stands there.</summary>
internal static class Shelter
{
    public const string GoIn = "GettingOutOfRain";

    /// <summary>Cells to the farthest roof that somebody runs to.</summary>
    private const int FarthestRoof = 250;

    /// <summary>How far those who run in spread, in world units.</summary>
    private const float Spread = 40;

    private static readonly Vector3[] s_around = [new(0, 50, 0), new(0, -50, 0), new(90, 0, 0), new(-90, 0, 0)];

    public static bool IsUnderTheSky(Vector3 place) => FloorAround(place)?.Floor.Material
        is FMapMaterial.Deck or FMapMaterial.Grass or FMapMaterial.Lawn or FMapMaterial.Garden or FMapMaterial.Sand or FMapMaterial.Soil
        or FMapMaterial.Rock or FMapMaterial.ShallowWater;

    /// <summary>What hangs on a wall hangs inside, even if there is a deck behind that wall.</summary>
    public static bool StandsUnderTheSky(InteractiveObject piece) =>
        piece.Owner.Get<Standing>() is not { HangsOnWall: true } && IsUnderTheSky(new Vector3(piece.Middle, 0));

    /// <summary>Whether rain, storm or snow falls on a piece of furniture now.</summary>
    public static bool IsExposed(InteractiveObject piece) => WeatherManager.IsBad && StandsUnderTheSky(piece);

    /// <summary>What somebody does who is sent to a thing for this plan: in bad weather they go in before they light the grill.</summary>
    public static VillagerPlan? PlanFor(InteractiveObject thing, VillagerPlan? plan) =>
        plan is not null && IsExposed(thing) && NeedsOtherWeather(plan.requirements) ? DataStorage.FindPlan(GoIn) : plan;

    /// <summary>Sends somebody in who has come to rest outside. They drop what they carry, but for babies.</summary>
    public static void CallIn(Villager person)
    {
        if (!WeatherManager.IsBad || !IsIdleOutside(person))
            return;
        if (person.CurrentStep is { action: "swim" })
            person.SwimBack();
        else
            person.SetIdlePlan(GoIn, forgetPlans: true, triggerAbort: true);
    }

    /// <summary>Inserts a run to the nearest floor under a roof, some steps from its edge.</summary>
    public static void RunToNearest(Villager person)
    {
        if (HvGrid.Instance.FindNearestNodeAt(person.Position, IsWellInside, FarthestRoof) is { } floor)
            person.InsertWalk(floor.WorldPosition.AsVector2(), Spread, runs: true);
    }

    /// <summary>There is no floor under a tub or what is built in, so that beside it counts. In a room it may be beyond the wall.</summary>
    private static HvNode? FloorAround(Vector3 place) =>
        HvGrid.Instance.NodeFromWorldPoint(place) is { Floor.Material: not FMapMaterial.None } floor ? floor
            : RoomManager.instance?.RoomAt(place.AsVector2()) is not null ? null
            : HvGrid.Instance.FindNearestNodeAt(place, HvGrid.IsWalkablePredicate, AbstractVillager.NodeSearch);

    private static bool IsWellInside(HvNode node) => HvGrid.IsWalkablePredicate(node)
        && Array.TrueForAll(s_around, offset => HvGrid.Instance.NodeFromWorldPoint(node.WorldPosition + offset).IsUnderRoof);

    private static bool IsIdleOutside(Villager person) =>
        person.IsHere() && person.IsAlive() && !person.Dragging && !person.IsHidden() && !person.IsLeaping
        && person.CurrentStep is { action: not "self destruct" } step
        && IsForPleasure(person, isOnTheWay: person.PlanSteps.IsWalk(step.action)) && IsUnderTheSky(person.Position);

    /// <summary>Whether it is something for fine weather, or whatever people choose themselves to do where they are.</summary>
    private static bool IsForPleasure(Villager person, bool isOnTheWay)
    {
        string plan = person.GetCurrentPlanId();
        if (plan == GoIn || DataStorage.FindPlan(plan, person.IsGuest())?.requirements is not { } needs)
            return false;
        if (needs.notWeatherReq.Length > 0 || needs.weatherReq.Length > 0)
            return NeedsOtherWeather(needs);
        return !isOnTheWay && (needs.enabled || person.planObject is PlaceableInteractiveObject { SitPointCount: > 0 });
    }

    private static bool NeedsOtherWeather(BehaviorRequirements needs) =>
        needs.notWeatherReq.Length > 0 ? WeatherManager.WeatherMatchesString(needs.notWeatherReq)
            : needs.weatherReq.Length > 0 && !WeatherManager.WeatherMatchesString(needs.weatherReq);
}
