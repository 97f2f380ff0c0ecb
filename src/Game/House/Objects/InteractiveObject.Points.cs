using System.Numerics;
using Navigation;

// Where persons and pets stand, sit and lie. Points are offsets from the object's position.
public partial class InteractiveObject
{
    private static readonly Vector2 s_besideAGuest = new(50, 0);
    private const int WalkableSearch = 100;

    public List<Vector2> standPoints = [];
    public List<Vector2> sitPoints = [];
    public List<Vector2> petSleepPoints = [];

    // Pets know what to do at these three, but no shipped object has any.
    public List<Vector2> petScatchPoints = [];
    public List<Vector2> petGuardPoints = [];
    public List<Vector2> petHidePoints = [];

    public int SitPointCount => sitPoints.Count;

    /// <summary>The middle of its ground. Its position is a corner of that, and of a sofa at a wall lies behind the wall.</summary>
    public Vector2 Middle => Owner.Get<Standing>()?.Ground.Centre ?? Transform.Position.AsVector2();

    /// <summary>Distributes the object's users over its stand points, in order of arrival.</summary>
    /// <param name="source">The user; one who isn't using the object yet gets the next newcomer's point.</param>
    public virtual Vector2 GetStandPoint(AbstractVillager? source)
    {
        if (this is Villager guest && guest.IsGuest())
            return s_besideAGuest;
        if (standPoints.Count == 0)
            return Vector2.Zero;
        int place = VillagerInteractingIndex(source);
        return GetDirectionAdjustedStandPoint((place >= 0 ? place : VillagerInteractingCount) % standPoints.Count).AsVector2();
    }

    public virtual Vector2 GetSitPoint(int index) => At(sitPoints, index, GetDirectionAdjustedSitPoint);

    public virtual Vector2 GetPetSleepPoint(int index) => At(petSleepPoints, index, GetDirectionAdjustedPetSleepPoint);

    public virtual Vector2 GetPetScratchPoint(int index) => At(petScatchPoints, index, GetDirectionAdjustedPetScratchPoint);

    public virtual Vector2 GetPetGuardPoint(int index) => At(petGuardPoints, index, GetDirectionAdjustedPetGuardPoint);

    public virtual Vector2 GetPetHidePoint(int index) => At(petHidePoints, index, GetDirectionAdjustedPetHidePoint);

    public virtual Vector3 GetSitPointInWorld(int index) => Transform.Position + new Vector3(GetSitPoint(index), 0);

    /// <param name="ensureWalkablePoint">Moves the point to the nearest free floor.</param>
    public virtual Vector3 GetStandPointInWorld(bool ensureWalkablePoint)
    {
        if (standPoints.Count == 0)
            return Transform.Position;
        Vector3 point = Transform.Position + new Vector3(GetStandPoint(null), 0);
        if (!ensureWalkablePoint)
            return point;
        return HvGrid.Instance.FindFloorBeside(point, WalkableSearch)?.WorldPosition ?? point;
    }

    public virtual Vector3 GetDirectionAdjustedStandPoint(int index) => new(standPoints[index], 1);

    public virtual Vector3 GetDirectionAdjustedSitPoint(int index) => new(sitPoints[index], 1);

    public virtual Vector3 GetDirectionAdjustedPetSleepPoint(int index) => new(petSleepPoints[index], 1);

    public virtual Vector3 GetDirectionAdjustedPetGuardPoint(int index) => new(petGuardPoints[index], 1);

    public virtual Vector3 GetDirectionAdjustedPetHidePoint(int index) => new(petHidePoints[index], 1);

    public virtual Vector3 GetDirectionAdjustedPetScratchPoint(int index) => new(petScatchPoints[index], 1);

    private static Vector2 At(List<Vector2> points, int index, Func<int, Vector3> adjust) =>
        index >= 0 && index < points.Count ? adjust(index).AsVector2() : Vector2.Zero;
}
