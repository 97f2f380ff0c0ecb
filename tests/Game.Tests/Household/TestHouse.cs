using System.Numerics;
using Engine;
using Game.Tests.Save;
using Game.Tests.WorldMap;

namespace Game.Tests.Household;

/// <summary>
/// One large open floor, where persons and pets live as fast as a test wants. A test class shares one;
/// <see cref="MoveIn"/> begins a new household.
/// </summary>
public sealed class TestHouse : IDisposable
{
    private readonly HeadlessGame _game = new();
    private SceneObject? _scene;

    public TestHouse()
    {
        _game.StartToMenu();
        // They do what a test tells them, and nothing by themselves.
        foreach (VillagerPlan plan in DataStorage.IdlePlans)
            plan.requirements.enabled = false;
        EmptyHouse.Enter(GameScenes.GAME);
        _game.Play(0.1);
    }

    public VillagerManager Manager => VillagerManager.Instance;

    public ManualClock Now => _game.Time;

    public List<string> Complaints => _game.Errors;

    /// <summary>Replaces the household and everything in the house.</summary>
    /// <param name="seed">The same seed gives the same days.</param>
    public void MoveIn(int seed, params VillagerSave[] persons)
    {
        MoveOut();
        RandomSource.SeedAll(seed);
        Complaints.Clear();
        Settle(persons);
        _scene = new SceneObject("House");
        World.Compose(Furnish);
        _game.Play(0.1);
        Manager.HandleMapReady();
    }

    public void Live(double seconds) => _game.Play(seconds);

    /// <summary>Lets the clocks run on while nobody looks.</summary>
    public void Wait(TimeSpan time) => Now.Advance(time.TotalSeconds);

    public void Dispose()
    {
        MoveOut();
        _game.Dispose();
    }

    private static void Settle(VillagerSave[] persons)
    {
        while (GameSave.Villagers.Count > 0)
            GameSave.Villagers.RemoveObject(GameSave.Villagers[0]!);
        for (int i = 0; i < persons.Length; i++)
        {
            persons[i].id = i;
            persons[i].uniqueId = i + 1;
            persons[i].lastProcessed = GameSystem.GetGameDateTime();
            GameSave.Villagers.SetObject(persons[i]);
        }

        GameSave.IsNewVillage = GameSave.isNew = false;
    }

    private void MoveOut()
    {
        EngineObject.DestroyNow(_scene);
        GameSave.ResetFamilyRecords();
        GameSave.FamilyTree.evictionCount = 0;
        GameSave.AdoptionPending = false;
    }

    private void Furnish()
    {
        SceneObject Room(string name) => new(name, _scene!.Transform);
        Room("Floor").Transform.Position = Vector3.Zero;
        TestGrid.Lay(Room("Grid"), 100, 100);
        Room("Island").Add<global::Island>();
        Room("Furniture").Add<FurnitureOnMapManager>();
        VillagerManager manager = Room("Household").Add<VillagerManager>();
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
            manager.AllVillagersTimeflowUpkeep(timeWarpOverride: false, onlyUpdateTime: false);
            manager.VillagersSimUpdate();
            manager.AllPetsTimeflowUpkeep(timeWarpOverride: false, onlyUpdateTime: false);
            manager.PetsSimUpdate();
        }
    }
}
