using System.Numerics;
using Engine;

namespace Game.Tests.Plans.Steps;

/// <summary>Lets Ann do single steps, and stand still after them.</summary>
public abstract class StepTest : IClassFixture<Couple>, IDisposable
{
    protected static readonly Vector3 Lawn = new(2000, 1000, 0);

    private readonly List<PlaceableInteractiveObject> _placed = [];

    protected StepTest(Couple house)
    {
        House = house;
        house.Calm();
    }

    protected static Villager Ann => Couple.Ann;

    protected static Villager Tom => Couple.Tom;

    protected Couple House { get; }

    public void Dispose()
    {
        House.Calm();
        Ann.RemoveAllCarrying();
        foreach (PlaceableInteractiveObject piece in _placed)
        {
            FurnitureOnMapManager.Instance.RemoveFromTypeLists(piece, pickUp: true);
            EngineObject.DestroyNow(piece.Owner);
        }

        GC.SuppressFinalize(this);
    }

    protected static PlanSteps Step(string action, PlanStepsData? data = null) => Couple.Step(action, data);

    protected static void Begin(params PlanSteps[] steps) =>
        Ann.SetIdlePlan(Couple.Plan("Steps", [.. steps, Couple.Wait(9999)]), forgetPlans: true, triggerAbort: true);

    protected static float Distance(Vector3 one, Vector3 other) =>
        Vector2.Distance(new Vector2(one.X, one.Y), new Vector2(other.X, other.Y));

    /// <returns>Seconds that the steps took.</returns>
    protected double Finish() =>
        House.Until(static () => Ann.GetBev() == "Steps" && Ann.Plans[0].step == Ann.Plans[0].times.Count - 1, wanted: "the last step");

    protected double Do(params PlanSteps[] steps)
    {
        Begin(steps);
        return Finish();
    }

    protected PlaceableInteractiveObject Place(string item, string facing)
    {
        PlaceableInteractiveObject piece = FurnitureOnMapManager.Instance.Create(item)!;
        FurnitureOnMapManager.Instance.AddToTypeLists(piece);
        piece.Transform.Position = Lawn;
        piece.RotateOnInitialize(facing);
        piece.Setup();
        _placed.Add(piece);
        return piece;
    }
}
