using System.Numerics;
using Engine;
using Game.Tests.Save;

namespace Game.Tests.Household;

/// <summary>
/// One large open floor, where persons and pets live as fast as a test wants. A test class shares one;
/// <see cref="MoveIn"/> begins a new household.
/// </summary>
public sealed class TestHouse : ContentTest
{
    private SceneObject? _scene;

    public TestHouse()
    {
        // They do what a test tells them, and nothing by themselves.
        foreach (VillagerPlan plan in DataStorage.IdlePlans)
            plan.requirements.enabled = false;
        EmptyHouse.Enter(GameScenes.GAME);
        Play(0.1);
    }

    public VillagerManager Manager => VillagerManager.Instance;

    public ManualClock Now => Time;

    public List<string> Complaints => Errors;

    /// <summary>Replaces the household and everything in the house.</summary>
    /// <param name="seed">The same seed gives the same days.</param>
    public void MoveIn(int seed, params VillagerSave[] persons)
    {
        MoveOut();
        Replay(seed);
        Errors.Clear();
        Settle(persons);
        _scene = new SceneObject("House");
        World.Compose(Furnish);
        Play(0.1);
        Manager.HandleMapReady();
    }

    public void Live(double seconds) => Play(seconds);

    /// <summary>Lets the clocks run on while nobody looks.</summary>
    public void Wait(TimeSpan time) => Time.Advance(time.TotalSeconds);

    public override void Dispose()
    {
        MoveOut();
        base.Dispose();
    }

    private void MoveOut()
    {
        EngineObject.DestroyNow(_scene);
        GameSave.ResetFamilyRecords();
    }

    private void Furnish()
    {
        SceneObject Room(string name) => new(name, _scene!.Transform);
        Room("Floor").Transform.Position = Vector3.Zero;
        TestGrid.Lay(Room("Grid"), 100, 100);
        Room("Island").Add<global::Island>();
        Room("Furniture").Add<FurnitureOnMapManager>();
        var manager = Room("Household").Add<VillagerManager>();
        manager.villagerHolder = manager.tempVillagerHolder = manager._petHolder = Room("People").Transform;
        Room("Loop").Add<HouseLoop>();
    }

    /// <summary>What the house does each frame.</summary>
    private sealed class HouseLoop : Component
    {
        protected override void OnFrame()
        {
            VillagerManager manager = VillagerManager.Instance;
            manager.UpdateVillagers();
            manager.AllVillagersTimeflowUpkeep(false, false);
            manager.VillagersSimUpdate();
            manager.AllPetsTimeflowUpkeep(false, false);
            manager.PetsSimUpdate();
        }
    }
}
