using System.Numerics;
using Engine;
using Navigation;

/// <summary>Parks the car on the home beach while a trip is on offer.</summary>
public sealed class FamilyTripTravelControl : Component
{
    private const string DefaultObject = "FamilyTripIntObjDefault", CarLook = "TripFamilyCar";

    private SceneObject? _placed;
    private string _placedName = "";

    public static void Register() => BuiltInAssets.Register(
        "ft_" + DefaultObject, new FamilyTripTravelDataObject(DefaultObject, new ObjectTemplate("FamilyCar", MakeCar)));

    public static void Create(Vector2 at) => new SceneObject("Travel").Add<FamilyTripTravelControl>().Transform.Position = new(at, 0);

    protected override void OnWake()
    {
        FamilyTripController.OnFamilyTripChange += HandleTripChange;
        RoomManager.OnRoomsUpdated += Initialize;
    }

    protected override void OnRemoved()
    {
        FamilyTripController.OnFamilyTripChange -= HandleTripChange;
        RoomManager.OnRoomsUpdated -= Initialize;
    }

    private static SceneObject MakeCar()
    {
        var owner = new SceneObject("FamilyCar");
        var car = (FamilyTripIntObject)owner.Add(new FamilyTripIntObject { identifier = "FamilyCar", autoSetZOnAwake = true });
        if (SceneCatalog.FindLook(CarLook) is { } design)
        {
            SceneMaker.AddOutline(car, design.Footprint, ObjectParts.AddLook(car, design).Whole.Sprite?.Drawn.MaxY ?? 0);
            ClearGround(owner, design.Footprint);
        }

        owner.Add(new FMapGridAdder { _fmapData = SceneMaker.Map("fixture_" + CarLook), _contentType = HvNode.TileType.Furniture });
        return owner;
    }

    /// <summary>Furniture where the car parks goes back into the inventory.</summary>
    private static void ClearGround(SceneObject car, Vector2 size)
    {
        var ground = new SceneObject("Ground", car.Transform);
        PolygonCollider area = ground.Add<PolygonCollider>();
        area.IsTrigger = true;
        area.SetPaths([ObjectShape.Block(size, height: 0)]);
        ground.Add<ReturnFurnitureInArea>();
    }

    private void Initialize() => HandleTripChange(FamilyTripController.EventDefinition);

    private void HandleTripChange(TripEventDefinition? trip)
    {
        string wanted = trip is null ? "" : "ft_" + (trip.intObjName.Length > 0 ? trip.intObjName : DefaultObject);
        if (wanted == _placedName || World.Find<HvGrid>() is not { IsReady: true })
            return;
        _placedName = wanted;
        if (_placed != null)
        {
            _placed.Get<FMapGridAdder>()?.RemoveFromMap();
            Destroy(_placed);
        }

        _placed = trip is null ? null : AssetLoader.GetAsset<FamilyTripTravelDataObject>(wanted, this)?.Prefab.Create(Transform);
        _placed?.Get<FMapGridAdder>()?.AddToMap();
    }
}
