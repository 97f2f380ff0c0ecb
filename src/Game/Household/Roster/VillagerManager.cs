using Engine;
using Engine.Drawing;

/// <summary>
/// The persons and pets of the scene that is played: the main house, the resort or a trip. It is made with its scene and
/// filled from the save.
/// </summary>
public partial class VillagerManager : Singleton<VillagerManager>
{
    private static Action? s_villagersReady;

    /// <summary>The parent transforms of persons and pets; set by the scene.</summary>
    public Transform? villagerHolder, tempVillagerHolder, _petHolder;

    private Camera? mainCamera;
    private bool ready;

    static VillagerManager() => Statics.OnReset(() => s_villagersReady = null);

    /// <summary>Raised once per scene, when its persons and pets exist.</summary>
    public static event Action OnVillagersReady
    {
        add => s_villagersReady += value;
        remove => s_villagersReady -= value;
    }

    public static bool IsReady => Present is { ready: true };

    /// <summary>The household's own persons.</summary>
    public List<Villager> villagers { get; } = [];

    /// <summary>Hired workers, visiting relatives and the ghost girl.</summary>
    public List<Villager> tempWorkers { get; } = [];

    /// <summary>Guests of the resort.</summary>
    public List<Villager> guests { get; } = [];

    /// <summary>The household, its workers and guests.</summary>
    public IEnumerable<Villager> Everybody => villagers.Concat(tempWorkers).Concat(guests);

    /// <summary>All other persons and pets who take up room.</summary>
    public IEnumerable<AbstractVillager> GetOthersInSight(AbstractVillager one) =>
        Everybody.Concat<AbstractVillager>(Pets).Where(other => other != one && other.IsInSight());

    /// <summary>Display-only persons for screens.</summary>
    public List<Villager> dummyVillagers { get; } = [];

    /// <summary>Persons who joined while the scene was running.</summary>
    public List<Villager> newVillagers { get; } = [];

    /// <summary>Babies born in this scene.</summary>
    public List<Villager> justBornVillagers { get; } = [];

    public List<Pet> Pets { get; } = [];

    /// <summary>Without those at day care, and those that were bought and still wait to be fetched.</summary>
    public List<Pet> PetsAtHome => Pets.FindAll(static pet => pet.LivesHere() && pet.Owner.ActiveSelf);

    /// <summary>The object of a plan that was given to everyone.</summary>
    public InteractiveObject? planObjectForAll { get; set; }

    public VillagerInfo.AgeData ageData { get; private set; } = new();

    /// <summary>The values that the family's fame has changed.</summary>
    public AppliedBonusInfo abi { get; private set; } = null!;

    public IEnumerable<AbstractVillager> VillagersAndPets => villagers.Concat<AbstractVillager>(Pets);

    /// <summary>All who are at home: persons, then pets, each from the youngest to the oldest.</summary>
    public IEnumerable<AbstractVillager> SortedVillagers =>
        villagers.OrderBy(person => person.Age)
            .Concat<AbstractVillager>(Pets.OrderBy(pet => pet.Age))
            .Where(one => one.Exists(checkLeftHome: true));

    public Camera? MainCamera() => mainCamera.Ref();

    protected override void OnWake()
    {
        BecomeInstance();
        LoadTemplates();
        ageData = VillagerInfo.GetAgeData();
        abi = new AppliedBonusInfo();
        LoadTuning();
        EventManager.Game.VillagerRegistered += AddVillager;
        EventManager.Game.DummyVillagerRegistered += AddDummyVillager;
        EventManager.Game.VillagerUnregistered += RemoveVillager;
        EventManager.Game.PetUnregistered += RemovePet;
        RoomManager.OnRoomsUpdated += HandleMapReady;
        EventManager.Cloud.ItemsPurchased += HandleItemsPurchased;
    }

    protected override void OnRemoved()
    {
        EventManager.Game.VillagerRegistered -= AddVillager;
        EventManager.Game.DummyVillagerRegistered -= AddDummyVillager;
        EventManager.Game.VillagerUnregistered -= RemoveVillager;
        EventManager.Game.PetUnregistered -= RemovePet;
        RoomManager.OnRoomsUpdated -= HandleMapReady;
        EventManager.Cloud.ItemsPurchased -= HandleItemsPurchased;
    }

    /// <summary>Updates everyone for one frame, including those added during the loop.</summary>
    public void UpdateVillagers() => ForEach(static one => one.TimedUpdate());

    public void SubUpdateVillagers() => ForEach(static one => one.SubUpdate());

    private void ForEach(Action<AbstractVillager> update)
    {
        Walk(villagers);
        Walk(dummyVillagers);
        Walk(tempWorkers);
        Walk(guests);
        Walk(Pets);

        void Walk<T>(List<T> list) where T : AbstractVillager
        {
            for (int i = 0; i < list.Count; i++)
                update(list[i]);
        }
    }
}
