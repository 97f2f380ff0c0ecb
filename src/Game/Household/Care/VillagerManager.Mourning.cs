using System.Numerics;
using Engine;
using Metadata;
using Navigation;

// Where the dead lie, and how the family gathers.
public partial class VillagerManager
{
    /// <summary>From a body on the ground to its mourners.</summary>
    private static readonly Vector3 s_besideBody = new(100, -50, 0);

    private Vector3 deathPos;
    private string deathDirection = "";

    /// <summary>Where the body of the latest death lies.</summary>
    public Vector3 GetCorpsePosition() => deathPos;

    public string GetCorpseDirection() => deathDirection;

    /// <param name="deadIndex">How many others have already died at the same time.</param>
    public void StartMourningForVillagers(AbstractVillager deadVillager, int deadIndex)
    {
        bool isPet = deadVillager is Pet;
        if (deadVillager.Dragging)
            deadVillager.LetGo();
        // Whoever is leaving takes no plan.
        deadVillager.SetLeavingHomeBool(false);
        PlaceableInteractiveObject? bed = deadVillager is Villager person
            ? HouseQueries.PlacesToLie(Transform.Position).FirstOrDefault(place =>
                !BedCompany.HoldsStranger(place, person) && FurnitureOnMapManager.HasRoomForDead(place, person))
            : null;
        deathPos = new Vector3(FindFloorFor(deadVillager), 0);
        deathDirection = "NE";
        Vector3 mourningPos = bed?.GetStandPointInWorld(ensureWalkablePoint: true)
            ?? HvGrid.Instance.NearestWalkable(deathPos) + s_besideBody;
        // Nobody leaves a person for a pet.
        if (deadIndex == 0 && !(isPet && Mourned is Villager))
            Gather(mourningPos, isPet ? "MournPetGrave" : "MourningTheDead");

        // Before the seat is taken: starting a plan gives it up.
        deadVillager.StartPlan(isPet ? "Pet-BeingDead" : "BeingDead");
        if (bed is not null)
            LayOn(bed, deadVillager, mourningPos);

        // At once, because a second death in this frame moves the spot.
        deadVillager.SetPosition(deathPos);
        deadVillager.UpdateCurrentNode();
        deadVillager.RefreshPanel();
    }

    /// <summary>Where the dead lie without a bed: at their usual spot, or beside others who lie there already.</summary>
    private Vector2 FindFloorFor(AbstractVillager body)
    {
        WayPoint? spot = Island.instance?.GetTargetWayPoint(body is Pet ? "PetGraveSpot1" : "DefaultDeadSpot");
        Vector2 usual = spot?.Loc() ?? body.Position.AsVector2();
        return body switch
        {
            Villager person when LastLaidOut(villagers) is { } other => StandingRoom.FindToLie(person, other.Position.AsVector2()) ?? usual,
            Pet when LastLaidOut(Pets) is { } other => StandingRoom.Find(body, other.Position.AsVector2(), target: null),
            _ => usual,
        };
    }

    private void Gather(Vector3 mourningPos, string plan)
    {
        // What the player holds would come along with the view, and be put down there.
        GameController.CancelInput();
        TeleportAllVillagersTo(HvGrid.Instance.NearestWalkable(mourningPos).AsVector2(), AgeSelecter.anyAge, VillagerGender.none);
        MakeAllVillagersDoIt(plan, withinRect: default, 0, int.MaxValue, VillagerGender.none);
        CameraController.instance?.SetPosition(mourningPos);
        // Pets and helpers mourn nobody, and the view would go with them at once.
        if (VillagerSelectionAndReportController.SelectedAbstractVillager?.GetCurrentPlanId() != plan)
            EventManager.Game.OnMapMoved();
    }

    private void LayOn(PlaceableInteractiveObject bed, AbstractVillager body, Vector3 floor)
    {
        if (!FurnitureOnMapManager.Instance.LinkPeepToFurniture(bed, body, out int seat))
        {
            deathPos = floor;
            return;
        }

        body.planObject = bed;
        deathPos = bed.GetSitPointInWorld(seat);
        deathDirection = bed.facingDirection;
    }

    /// <summary>Whether anybody mourns. They do so for some seconds longer than the dead lie there.</summary>
    internal bool IsMourning() => Array.Exists(
        PersonFilters.MourningPlans,
        plan => GetVillagerDoing(plan, includeTempWorkers: false, isRandom: false, Vector3.Zero) != null);

    /// <summary>Whose burial the family awaits: the person who died last, or else a pet.</summary>
    internal AbstractVillager? Mourned => LastLaidOut(villagers) ?? LastLaidOut(Pets);

    /// <summary>The plan of those who stay with the dead until the burial, or null.</summary>
    internal string? Vigil => Mourned switch
    {
        null => null,
        Pet => "MournPetGrave",
        _ => "MourningTheDead",
    };

    // The clocks of the dead stand still.
    private static AbstractVillager? LastLaidOut(IEnumerable<AbstractVillager> all) =>
        all.Where(static one => one != null && one.IsLaidOut).MaxBy(static one => one.LastTimeChecked());
}
