/*
 * Turns the design found under the given name into live scene objects: camera, managers, rooms,
 * scenery, furniture, house and grid. Make runs the steps in a fixed order, because some of them
 * search for or register with what earlier ones created. The design is the main thing the steps
 * share, and its optional parts decide what is left out: without Land there is neither ground nor
 * butterflies, and without Car no trip control.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Hearthvale.Character;
using Navigation;

/// <summary>Builds a house with its land from the design of the same name. No component wakes until the scene is complete.</summary>
internal sealed partial class SceneMaker(string name)
{
    private const int Butterflies = 8;

    private readonly SceneDesign _design = SceneCatalog.FindScene(name);

    public void Make<TManager>() where TManager : RoomManager, new()
    {
        MakeCamera();
        // The island comes first, so that every later object can register with it.
        new SceneObject("Island").Add<Island>();
        MakeHousehold();
        MakeProgress();
        MakeRooms<TManager>();
        // Kept in a variable because both the land renderer and the loop over the pictures need
        // it.
        var scenery = (Scenery)new SceneObject("Scenery").Add(new Scenery { IsSnowy = _design.IsSnowy });
        if (_design.Land is { } land)
            ((LandRenderer)new SceneObject("Land").Add(new LandRenderer { Scenery = scenery, SortingOrder = Scenery.LandOrder }))
                .Show(land, SpriteCache.Find);
        // Pictures that depend on rooms start inactive here; Scenery switches them on once the
        // rooms are stamped.
        foreach (PictureDesign picture in _design.Pictures)
            scenery.Add(picture);
        new SceneObject("Furniture").Add(new FurnitureOnMapManager { StartFurniture = _design.StartFurniture });
        MakeHouse();
        MakeGrid();
        if (_design.Land is not null)
            MakeButterflies();
        MakeTripThings();
        new SceneObject("Depth").Add<DepthSorter>();
    }

    private void MakeCamera()
    {
        var rig = new SceneObject("Cameras");
        var eye = new SceneObject("House Camera", rig.Transform) { Tag = "MainCamera" };
        Camera camera = eye.Add<Camera>();
        // Above the shell's camera, below the UI.
        camera.Depth = 1;
        // With land, the sea colour fills whatever the land leaves uncovered; the plain background
        // counts only where there is no land.
        camera.Background = Colour.Parse(_design.Land?.Sea ?? _design.Background);
        CameraController controller = rig.Add<CameraController>();
        controller.mainCamera = camera;
        controller.cameraTransform = rig.Transform;
        // The rig carries the view and its child takes the shaking, so that the two offsets add up
        // instead of overwriting each other.
        controller.shakeTransform = eye.Transform;
        controller.leftcap = _design.ViewMin.X;
        controller.bottomcap = _design.ViewMin.Y;
        controller.rightcap = _design.ViewMax.X;
        controller.topcap = _design.ViewMax.Y;
        rig.Transform.Position = new Vector3(_design.ViewStart, 0);
        WeatherMaker.Make(camera);
    }

    private static void MakeHousehold()
    {
        var people = new SceneObject("People");
        VillagerManager household = new SceneObject("Household").Add<VillagerManager>();
        // All three holders are the same object, so villagers and pets end up under one parent.
        household.villagerHolder = household.tempVillagerHolder = household._petHolder = people.Transform;
        new SceneObject("Portraits").Add<StaticAvatarManager>();
        household.Owner.Add<HeritageBonusManager>();
    }

    /// <summary>Before rooms and furniture, whose loading they listen to.</summary>
    private static void MakeProgress()
    {
        new SceneObject("Goals").Add<AchievementManager>().Owner.Add<TodoManager>();
        AchievementPop.Create();
        new SceneObject("Collectibles").Add<CollectiblesManager>().Owner.Add<CollectibleAppearanceGroupManager>();
        new SceneObject("Furniture Sets").Add<FurnitureSetsManager>();
        new SceneObject("Resort").Add<ApprovalController>().Owner.Add<ResortStoryEventsManager>();
        new SceneObject("Draws").Add<LottoManager>().Owner.Add<RaffleSystem>();
        new SceneObject("Island Events").Add<IslandEventsManager>();
    }

    private static void MakeHouse()
    {
        House house = new SceneObject("House").Add<House>();
        // Bowls that are switched off count too, so this has to run after the rooms and furniture
        // are made. Ordinal sorting by identifier keeps each bowl's index independent of search
        // order and of the player's language.
        house.bowls = [.. World.FindAll<HotspotPetBowl>(includeInactive: true)
            .OrderBy(bowl => bowl.identifier, StringComparer.Ordinal)
            .Select(bowl => bowl.Owner)];
        house.furnitureArrows = TurningArrows.Make();
    }

    private static void MakeButterflies()
    {
        var swarm = new SceneObject("Butterflies");
        for (int i = 0; i < Butterflies; i++)
            ButterflyPassive.Create(swarm.Transform);
    }

    private void MakeTripThings()
    {
        if (_design.Car is { } place)
            FamilyTripTravelControl.Create(place);
        foreach (string look in _design.Appearing)
            AnimatedObject.Register(look);
    }

    private void MakeGrid()
    {
        var grid = new SceneObject("Grid");
        // The floor is looked up by the same name as the design, so both catalogues need an entry
        // for a scene.
        grid.Add<HvGrid>()._baseCMapData = SceneCatalog.FindFloor(name);
        grid.Add<Pathfinding>();
    }

    /// <summary>
    /// A missing asset and one of another type both become null through the cast, and so end in the
    /// same exception.
    /// </summary>
    internal static byte[] Map(string asset) => AssetBundleManager.GetAsset(asset, typeof(byte[])) as byte[]
        ?? throw new InvalidOperationException($"There is no map \"{asset}\" in the content; build it again.");
}
