using System.Numerics;
using Engine;
using Game.Tests.Plans;

namespace Game.Tests.Behaviours;

/// <summary>Lets persons take single decisions in a house that has only the furniture which the test puts there.</summary>
public abstract class DecisionTest : IClassFixture<Couple>
{
    /// <summary>The plan in which decisions are taken.</summary>
    protected const string Asking = "Asking";

    private int _placed;

    protected DecisionTest(Couple house)
    {
        House = house;
        foreach (Villager person in LivingHouse.People)
            person.currentObject = null;
        house.Calm();
        foreach (PlaceableInteractiveObject piece in Furniture.GetAllFurniture().ToList())
        {
            Furniture.RemoveFromTypeLists(piece);
            EngineObject.DestroyNow(piece.Owner);
        }

        EventManager.Game.OnPropDeactivate("Meal0");
        GameSave.SetCurrency("FD", 100);
    }

    protected Couple House { get; }

    protected static Villager Ann => Couple.Ann;

    protected static Villager Tom => Couple.Tom;

    protected static FurnitureOnMapManager Furniture => FurnitureOnMapManager.Instance;

    /// <summary>Puts a piece on the lawn.</summary>
    protected PlaceableInteractiveObject Place(string item, string facing = "SE")
    {
        PlaceableInteractiveObject piece = Furniture.Create(item)!;
        piece.keyID = $"{_placed}";
        Assert.True(Furniture.AddToTypeListsOld(piece));
        piece.Transform.Position = new Vector3(1600 + 200 * _placed++, 1000, 0);
        piece.RotateOnInitialize(facing);
        piece.Setup();
        return piece;
    }

    /// <summary>Gives all places of an object to somebody else.</summary>
    protected static void Fill(InteractiveObject thing)
    {
        foreach (string place in thing.semaphores)
            thing.IsSemaphoreFree(place, Tom.Identifier);
    }

    /// <returns>The plans that come next, "|", and those that come last; "gives up"; or "starts" and the new plan.</returns>
    protected static string Decide(Villager person, string label, InteractiveObject? with = null, string prop = "")
    {
        person.SetIdlePlan(Couple.Plan(Asking, Couple.Wait(9999), Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        person.planObject = with;
        person.planProp = prop;
        Decisions.All[label](person);
        return person.GetBev() switch
        {
            Asking => PlansIn(person.Plans[0].plan!.steps),
            "" => "gives up",
            var plan => $"starts {plan}",
        };
    }

    private static string PlansIn(List<PlanSteps> steps)
    {
        List<string> plans = [];
        for (int i = 1; i < steps.Count; i += DataStorage.FindPlan(steps[i].planId)?.steps.Count ?? 1)
            plans.Add(steps[i].planId is { Length: > 0 } plan ? plan : "|");
        return string.Join(' ', plans);
    }
}
