using System.Numerics;

// Searches for usable furniture.
public partial class FurnitureOnMapManager
{
    private const int MostCandidates = 20;

    /// <summary>The squared distance at which the search for the nearest piece stops.</summary>
    private const float FarSquared = 1_000_000;

    /// <summary>
    /// Finds a matching piece of a type: any one, or the nearest. In bad weather, what stands outside comes last. What somebody has taken
    /// along isn't there.
    /// </summary>
    /// <param name="maxDistance">0 for no limit.</param>
    /// <param name="propActive">Only pieces with this prop active.</param>
    /// <param name="ignoreId">Not this item.</param>
    /// <param name="thisId">Only this item, if <paramref name="needsToBeThis"/>.</param>
    public bool FindFurniture(
        string type,
        Vector3 loc,
        out PlaceableInteractiveObject? furn,
        bool findNearest = false,
        float maxDistance = 0,
        bool needsToBeOn = false,
        string propActive = "",
        string ignoreId = "",
        bool needsToBeThis = false,
        string thisId = "")
    {
        List<PlaceableInteractiveObject> candidates = [.. ListOf(type).Where(Fits).Take(MostCandidates)];
        if (candidates.FindAll(static piece => !Shelter.IsExposed(piece)) is { Count: > 0 } dry)
            candidates = dry;
        furn = findNearest ? candidates.Where(piece => Away(piece) < FarSquared).MinBy(Away) : null;
        furn ??= candidates.GetRandom();
        return furn is not null;

        float Away(PlaceableInteractiveObject piece) => DistanceSquared(piece, loc);
        bool Fits(PlaceableInteractiveObject piece) =>
            piece.Owner.ActiveSelf
            && (maxDistance <= 0 || Away(piece) <= maxDistance * maxDistance)
            && (!needsToBeThis || piece.identifier == thisId)
            && (!needsToBeOn || piece.GetOnState())
            && piece.identifier != ignoreId
            && (propActive.Length == 0 || piece.PropIsActive(propActive));
    }

    /// <summary>Any piece of a type. In bad weather, what stands outside comes last.</summary>
    public PlaceableInteractiveObject? GetRandomFurnitureOfType(string type) =>
        ListOf(type).FindAll(static piece => !Shelter.IsExposed(piece)).GetRandom() ?? ListOf(type).GetRandom();

    /// <returns>The first piece with the prop active.</returns>
    public PlaceableInteractiveObject? GetRandomFurnitureOfType(string type, string propActive) =>
        ListOf(type).Find(piece => piece.PropIsActive(propActive));

    public PlaceableInteractiveObject? FindClosestFurnitureToPeep(AbstractVillager peep, float maxDistance = 50) =>
        Closest(GameSave.FurnitureSaveNew.GetObjects(), peep.Transform.Position, maxDistance);

    public PlaceableInteractiveObject? FindClosestFurnitureToPeep(AbstractVillager peep, string type, float maxDistance = 5000) =>
        FindClosestFurnitureToLocation(peep.Transform.Position, type, maxDistance);

    public PlaceableInteractiveObject? FindClosestFurnitureToLocation(Vector3 loc, string type, float maxDistance = 5000) =>
        Closest(GameSave.FurnitureSaveNew.GetObjects().Where(record => record.Type == type), loc, maxDistance);

    /// <summary>Finds the first piece that is in use.</summary>
    /// <param name="targetBev">Only users running this plan; empty for any.</param>
    public bool FindPeepOnFurniture(out PlaceableInteractiveObject? furn, bool needAdult, string targetBev)
    {
        furn = GetAllFurniture().FirstOrDefault(piece => piece.villagerInteractingWith.Exists(Matches));
        return furn is not null;

        bool Matches(AbstractVillager peep) =>
            (!needAdult || peep.DisplayAge() >= VillagerInfo.GetAgeData().ageAdult)
            && (targetBev.Length == 0 || peep.GetCurrentPlanId() == targetBev);
    }

    /// <summary>The piece on which a person holds a slot.</summary>
    public PlaceableInteractiveObject? FindFurnPeepIsUsing(string furnType, AbstractVillager? peep) =>
        peep is null ? null : ListOf(furnType).Find(piece => piece.DoesSemaphoreContain(peep.Identifier));

    /// <summary>Finds tools for a repair. Better tools make it easier.</summary>
    /// <inheritdoc cref="FindFurniture"/>
    public bool HouseHoldToolsCheck(
        AbstractVillager vil,
        Vector3 loc,
        out PlaceableInteractiveObject? tools,
        bool findNearest = false,
        float maxDistance = 0,
        bool needsToBeOn = false,
        string propActive = "",
        string ignoreId = "",
        bool needsToBeThis = false,
        string thisId = "")
    {
        if (!Find("DeluxeHouseholdTools", out tools))
            return Find("BasicToolBox", out tools);
        vil.InsertPlanAtEnd("MakeFurnitureStatHappens");
        return true;

        bool Find(string type, out PlaceableInteractiveObject? found) =>
            FindFurniture(type, loc, out found, findNearest, maxDistance, needsToBeOn, propActive, ignoreId, needsToBeThis, thisId);
    }

    private PlaceableInteractiveObject? Closest(IEnumerable<NewCondensedItem> records, Vector3 loc, float maxDistance) =>
        GetPlaceableObject(
            records.Where(record => Vector3.Distance(record.Location, loc) < maxDistance)
                .MinBy(record => Vector3.DistanceSquared(record.Location, loc)));

    private static float DistanceSquared(PlaceableInteractiveObject piece, Vector3 loc) =>
        Vector2.DistanceSquared(piece.GetCenterOfSprite(), new Vector2(loc.X, loc.Y));
}
