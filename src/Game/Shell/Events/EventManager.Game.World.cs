using System.Numerics;

public static partial class EventManager
{
    /// <summary>The world: scene set-up, persons, pets, objects and props.</summary>
    public static partial class Game
    {
        public static event VoidDelegate? LoadingControlStarted;
        public static void OnLoadingControlStarted() => LoadingControlStarted?.Invoke();

        public static event VoidDelegate? GameClientInitiated;
        public static void OnGameClientInitiated() => GameClientInitiated?.Invoke();

        public static event VoidDelegate? RoomManagerInitialized;
        public static void OnRoomManagerInitialized() => RoomManagerInitialized?.Invoke();

        public static event VoidDelegate? RoomManagerLoaded;
        public static void OnRoomManagerLoaded() => RoomManagerLoaded?.Invoke();

        public static event VoidDelegate? MapReadyForRoom;
        public static void OnMapReadyForRoom() => MapReadyForRoom?.Invoke();

        public static event Action? AddFurnitureContent;
        public static void OnAddFurnitureContent() => AddFurnitureContent?.Invoke();

        public static event VoidDelegate? MapReady;
        public static void OnMapReady() => MapReady?.Invoke();

        public static event VoidDelegate? IslandAwake;
        public static void OnIslandAwake() => IslandAwake?.Invoke();

        public static event VoidDelegate? RegisterObjects;
        public static void OnRegisterObjects() => RegisterObjects?.Invoke();

        public static event BoolDelegate? VillagePrep;
        public static void OnVillagePrep(bool forced) => VillagePrep?.Invoke(forced);

        public static event VoidDelegate? VillagersReady;
        public static void OnVillagersReady() => VillagersReady?.Invoke();

        public static event VoidDelegate? StartSimulationTrigger;
        public static void OnStartSimulationTrigger() => StartSimulationTrigger?.Invoke();

        public static event VoidDelegate? SimulationEnded;
        public static void OnSimulationEnded() => SimulationEnded?.Invoke();

        public static event VoidDelegate? GameReady;
        public static void OnGameReady() => GameReady?.Invoke();

        public static event VillagerDelegate? VillagerRegistered;
        public static void OnVillagerRegistered(Villager obj) => VillagerRegistered?.Invoke(obj);

        public static event VillagerDelegate? DummyVillagerRegistered;
        public static void OnDummyVillagerRegistered(Villager obj) => DummyVillagerRegistered?.Invoke(obj);

        public static event VillagerDelegate? VillagerUnregistered;
        public static void OnVillagerUnregistered(Villager obj) => VillagerUnregistered?.Invoke(obj);

        public static event PetDelegate? PetUnregistered;
        public static void OnPetUnregistered(Pet obj) => PetUnregistered?.Invoke(obj);

        public static event VillagerDelegate? VillagerDied;
        public static void OnVillagerDied(Villager villager) => VillagerDied?.Invoke(villager);

        public static event PetDelegate? PetDied;
        public static void OnPetDied(Pet pet) => PetDied?.Invoke(pet);

        public static event InteractiveObjectDelegate? ObjectRegistered;
        public static void OnObjectRegistered(InteractiveObject obj) => ObjectRegistered?.Invoke(obj);

        public static event InteractiveObjectDelegate? ObjectUnregistered;
        public static void OnObjectUnregistered(InteractiveObject obj) => ObjectUnregistered?.Invoke(obj);

        public static event InteractiveObjectDelegate? PointOfInterestActivated;
        public static void OnPointOfInterestActivated(InteractiveObject poi) => PointOfInterestActivated?.Invoke(poi);

        public static event InteractiveObjectDelegate? PointOfInterestRemoved;
        public static void OnPointOfInterestRemoved(InteractiveObject poi) => PointOfInterestRemoved?.Invoke(poi);

        public static event StringDelegate? PropActivate;
        public static void OnPropActivate(string propId) => PropActivate?.Invoke(propId);

        public static event StringDelegate? PropDeactivate;
        public static void OnPropDeactivate(string propId) => PropDeactivate?.Invoke(propId);

        /// <summary>The prop is empty when a washer or dryer was repaired.</summary>
        public static event StringDelegate? RoomPropDeactivate;
        public static void OnRoomPropDeactivate(string propId) => RoomPropDeactivate?.Invoke(propId);

        public static event StringVector3Delegate? PropSetLocation;
        public static void OnPropSetLocation(string propId, Vector3 loc) => PropSetLocation?.Invoke(propId, loc);

        public static event VoidDelegate? DeactivateAllProps;
        public static void OnDeactivateAllProps() => DeactivateAllProps?.Invoke();

        public static event StringStringDelegate? OccupySemaphore;
        public static void OnOccupySemaphore(string semaID, string peep) => OccupySemaphore?.Invoke(semaID, peep);

        public static event StringDelegate? ReleaseSemaphore;
        public static void OnReleaseSemaphore(string peep) => ReleaseSemaphore?.Invoke(peep);

        public static event StringVector3StringDelegate? ObjectDropped;
        public static void OnObjectDropped(string objId, Vector3 loc, string villID) => ObjectDropped?.Invoke(objId, loc, villID);

        /// <summary>The giver is "WORKER" for the maid and the gardener.</summary>
        public static event StringStringDelegate? ObjectGiven;
        public static void OnObjectGiven(string objId, string villID) => ObjectGiven?.Invoke(objId, villID);
    }
}
