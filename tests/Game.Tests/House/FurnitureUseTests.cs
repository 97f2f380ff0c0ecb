using System.Numerics;
using Engine;
using Engine.Assets;
using Game.Tests.Plans;
using Navigation;
using Newtonsoft.Json;

namespace Game.Tests.House;

/// <summary>Whatever can be bought is used by whoever is put on it, whichever way it stands.</summary>
public sealed class FurnitureUseTests : IDisposable
{
    private const float Near = 130;

    private static readonly string[] s_facings = ["SE", "SW", "NW", "NE"];

    /// <summary>These wait for laundry, hunger, tall grass or something broken.</summary>
    private static readonly string[] s_tools =
    [
        "BasicToolBox", "DeluxeHouseholdTools", "FireExtinguisher", "Lawnmower", "LaundryBasket", "LaundryWasherFurn", "LaundryDryerFurn",
        "WasherBroken", "DryerBroken", "CleaningSuppliesFurn", "TableDining", "PetFoodTray",
    ];

    /// <summary>Their places aren't for the usual plan, which leads beside or into them.</summary>
    private static readonly string[] s_places = ["Pool", "GiantBearFurn", "KidsToysFurn", "PlasticCastle", "Tent"];

    private static readonly Vector2 s_meadow = new(1460, 1900);

    private readonly LivingHouse _house = new(
        5,
        new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc),
        ("Ann Park", VillagerGender.female, 30),
        ("Ben Park", VillagerGender.male, 8));

    public void Dispose() => _house.Dispose();

    /// <summary>One model of each type, in another direction than its neighbour; with ALL_MODELS=1 all models in all directions.</summary>
    [Fact]
    public void Furniture_is_used_by_whoever_is_put_on_it()
    {
        bool takesAll = Environment.GetEnvironmentVariable("ALL_MODELS") is not null;
        foreach (PlaceableInteractiveObject piece in FurnishedHouse.Furniture.GetAllFurniture().ToArray())
            Remove(piece);
        List<string> unused = [];
        int turn = 0;
        foreach (ObjectDesign design in Designs().DistinctBy(design => takesAll ? design.Id : design.ObjectType))
        {
            string[] sides = design.Back is null ? s_facings[..2] : s_facings;
            foreach (string facing in takesAll ? sides : [sides[turn++ % sides.Length]])
            {
                PlaceableInteractiveObject piece = Place(design.Id, facing);
                if (IsForPeople(piece) && !LivingHouse.People.Exists(person => Uses(person, piece)))
                    unused.Add($"{design.Id} {facing}");
                Remove(piece);
            }
        }

        Assert.True(unused.Count == 0, string.Join(", ", unused));
        Assert.Empty(_house.Complaints);
    }

    private static IEnumerable<ObjectDesign> Designs() =>
        AssetBundleManager.GetAssetBundleFromObjectName("item_CouchCorduroy")!.Names(AssetTypes.Text)
            .Where(name => name.StartsWith("item_", StringComparison.Ordinal))
            .Select(name => JsonConvert.DeserializeObject<ObjectDesign>((string)AssetBundleManager.GetAsset(name, typeof(string))!)!);

    private static bool IsForPeople(PlaceableInteractiveObject piece) =>
        piece.IsPOI() && piece.hotSpotPetPlanID.Length == 0 && !s_tools.Contains(piece.ObjectType);

    private bool Uses(Villager person, PlaceableInteractiveObject piece)
    {
        foreach (Villager one in LivingHouse.People)
        {
            one.GiveUp();
            one.PlaceOn(HvGrid.Instance.NodeFromWorldPoint(new Vector3(400, 1500, 0)));
            one.StartPlan("Confused");
        }

        person.Energy = 60;
        person.SetPosition(piece.GetStandPointInWorld(ensureWalkablePoint: false));
        person.UpdateCurrentNode();
        piece.InteractWithObject(person.Position, person, userInteraction: true);
        Vector3 before = default;
        return _house.LiveUntil(() => person.planObject == piece && IsAt(person, piece) && before == (before = person.Position), 60);
    }

    private static bool IsAt(Villager person, PlaceableInteractiveObject piece) =>
        piece.SitPointCount == 0 || s_places.Contains(piece.ObjectType)
            ? IsNear(person, piece.GetStandPointInWorld(ensureWalkablePoint: false), Near)
            : Enumerable.Range(0, piece.SitPointCount).Any(seat => IsNear(person, piece.GetSitPointInWorld(seat), 3));

    private static bool IsNear(Villager person, Vector3 place, float distance) =>
        Vector2.Distance(person.Position.AsVector2(), place.AsVector2()) < distance;

    private static PlaceableInteractiveObject Place(string item, string facing)
    {
        PlaceableInteractiveObject piece = FurnishedHouse.Take(item);
        piece.SetPosition(new Vector3(s_meadow, 0));
        piece.RotateTo(facing);
        piece.firstDrop = false;
        FurnishedHouse.Furniture.AddToMap(piece);
        return piece;
    }

    private static void Remove(PlaceableInteractiveObject piece)
    {
        FurnishedHouse.Furniture.RemoveFromTypeLists(piece);
        piece.ContentAdder.Ref()?.RemoveFromMap();
        EngineObject.DestroyNow(piece.Owner);
    }
}
