using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Text.RegularExpressions;
using Engine;
using Engine.Drawing;
using Navigation;
using Newtonsoft.Json;

namespace Window.Tests.House;

/// <summary>
/// Shows an adult and a child using things, for a person to look at. It takes a few kinds; "tools/contact-sheet" runs it for all.
/// </summary>
public sealed class ContactSheetTests : PlayedWindow
{
    private const int Tile = 220;
    private const float Near = 160;

    /// <summary>In steps of 0.4 seconds. Not everything with seats is sat on by everybody.</summary>
    private const int LongestWayToSeat = 20;

    private static readonly Regex s_kinds = new(
        Environment.GetEnvironmentVariable("CONTACT_SHEET") ?? "^(Toilet|Shower|KidsBedFurn|PicnicTable)$");
    private static readonly bool s_showsAllModels = Environment.GetEnvironmentVariable("ALL_MODELS") is not null;
    private static readonly Vector2 s_meadow = new(1460, 1900);

    private Villager[] _users;
    private TextRenderer _caption;

    public ContactSheetTests()
    {
        Player.Launch();
        Residents.Add("Ann Park", VillagerGender.female, 30);
        Residents.Add("Ben Park", VillagerGender.male, 8);
        Residents.SkipOpening();
        Player.EnterHouse();
        Arrive();
    }

    [Fact]
    public void Fixtures_in_use() => ShowAllFixtures("sheet-fixtures");

    [Fact]
    public void Resort_in_use()
    {
        Player.InheritResort();
        Player.TravelToResort();
        Player.CloseWindows();
        Arrive();
        ShowAllFixtures("sheet-resort");
    }

    [Theory]
    [InlineData("snow", 1, 10)]
    [InlineData("lake", 4, 20)]
    [InlineData("fair", 9, 14)]
    public void Trips_in_use(string name, int month, int day)
    {
        HvEventSystem.ForceTimeCheat = new DateTime(2027, month, day, 11, 0, 0, DateTimeKind.Utc);
        Player.Wait(4);
        Player.CloseWindows();
        Journey.Depart(FamilyTripController.EventDefinition!, "", funds: 100);
        Player.WaitUntil(() => FamilyTripTimer.TimerActive);
        Player.Wait(1);
        FamilyTripController.SetFunds(2000);
        Arrive();
        ShowAllFixtures("sheet-" + name);
    }

    [Fact]
    public void Furniture_in_use()
    {
        using var sheet = new ContactSheet("sheet-furniture", Tile, columns: 8, rows: 5);
        FurnitureOnMapManager furniture = FurnitureOnMapManager.Instance;
        foreach (PlaceableInteractiveObject piece in furniture.GetAllFurniture().ToArray())
            Remove(piece);
        IEnumerable<ObjectDesign> kinds = Directory.GetFiles(Path.Combine(HeadlessGame.ContentFolder, "../../content/objects/furniture"))
            .Order().Select(static file => DesignOf(Path.GetFileNameWithoutExtension(file)))
            .Where(static design => !design.OnWall && (s_kinds.IsMatch(design.ObjectType) || s_kinds.IsMatch(design.Id)))
            .DistinctBy(static design => s_showsAllModels ? design.Id : design.ObjectType);
        foreach (ObjectDesign design in kinds)
            foreach (string facing in design.Back is null ? ["SE", "SW"] : (string[])["SE", "SW", "NW", "NE"])
            {
                PlaceableInteractiveObject piece = Place(design.Id, facing);
                if (piece.IsPOI())
                    ShowInUse(piece, sheet);
                Remove(piece);
            }
    }

    [MemberNotNull(nameof(_users), nameof(_caption))]
    private void Arrive()
    {
        _users = [.. VillagerManager.Instance.villagers];
        _caption = new SceneObject("Caption").Add<TextRenderer>();
        _caption.Size = 9;
        _caption.SortingOrder = 2000;
    }

    private void ShowAllFixtures(string name)
    {
        using var sheet = new ContactSheet(name, Tile, columns: 8, rows: 5);
        HashSet<string> shown = [];
        ShowFixtures();
        foreach (Room room in RoomManager.instance!.rooms.Where(room => !room.isConstructionRoom && Unshown(room).Any()).ToArray())
        {
            if (!Unshown(room).Any())
                continue;
            Build(room);
            ShowFixtures();
        }

        static string KindOf(InteractiveObject thing) => $"{thing.ObjectType} {thing.facingDirection}";

        IEnumerable<InteractiveObject> Unshown(Room room) =>
            room.objects.Where(thing => thing.IsPOI() && s_kinds.IsMatch(thing.ObjectType) && !shown.Contains(KindOf(thing)));

        void ShowFixtures()
        {
            foreach (InteractiveObject thing in RoomManager.instance!.rooms.Where(room => room.IsRoomActive()).SelectMany(Unshown))
                if (shown.Add(KindOf(thing)))
                    ShowInUse(thing, sheet);
        }
    }

    private static ObjectDesign DesignOf(string item) =>
        JsonConvert.DeserializeObject<ObjectDesign>((string)AssetBundleManager.GetAsset("item_" + item, typeof(string))!)!;

    private void Build(Room room)
    {
        RoomManager.BuildRoomCheat(room.roomID);
        Player.Game.Play(1);
    }

    private PlaceableInteractiveObject Place(string item, string facing)
    {
        var owned = new ServerInventoryItem { ItemId = item, ItemInstanceId = Guid.NewGuid().ToString("N"), RemainingUses = 1 };
        GameSave.AddServerItemToClient(owned);
        PlaceableInteractiveObject piece = FurnitureOnMapManager.Instance.Create(item)!;
        piece.SetPosition(new Vector3(s_meadow, 0));
        piece.RotateTo(facing);
        piece.firstDrop = false;
        FurnitureOnMapManager.Instance.AddToMap(piece);
        Player.Game.Tick();
        return piece;
    }

    private static void Remove(PlaceableInteractiveObject piece)
    {
        FurnitureOnMapManager.Instance.RemoveFromTypeLists(piece);
        piece.ContentAdder.Ref()?.RemoveFromMap();
        EngineObject.DestroyNow(piece.Owner);
    }

    private void ShowInUse(InteractiveObject thing, ContactSheet sheet)
    {
        Vector2 middle = thing.mySprite!.Area.Centre + new Vector2(0, 30);
        foreach (Villager user in _users)
        {
            SendAllAway();
            user.Dirtiness = 60;
            user.Energy = 20;
            user.SetPosition(thing.GetStandPointInWorld(ensureWalkablePoint: false));
            user.UpdateCurrentNode();
            user.AnimationController.SetDirection(
                StandingRoom.PointToFace(thing, user.Position.AsVector2()) - user.Position.AsVector2());
            thing.InteractWithObject(user.Position, user, userInteraction: true);
            if (!IsUsed(user, thing))
                continue;
            _caption.Text = $"{thing.ObjectType} {thing.facingDirection}: {user.GetCurrentPlanId()}";
            _caption.Transform.Position = new Vector3(middle + new Vector2(0, -88), 0);
            sheet.Add(ShootWorld(middle, DefaultView));
        }

        SendAllAway();
    }

    /// <summary>Waits until the user has come to rest at the thing. Some fetch a book or their laundry first.</summary>
    /// <returns>False if the user refuses or only goes elsewhere.</returns>
    private bool IsUsed(Villager user, InteractiveObject thing)
    {
        int stillFor = 0;
        for (int tries = 0; tries < 150 && stillFor < 4; tries++)
        {
            Vector3 before = user.Position;
            Player.Game.Play(0.4);
            // Nobody rests in a pool.
            bool isAtRest = (user.Position == before || thing is PoolInterObject && tries > LongestWayToSeat)
                && Vector3.Distance(user.Position, thing.Transform.Position) < Near
                && (tries > LongestWayToSeat || thing.SitPointCount == 0 || ObjectLook.FindSeat(user.Position.AsVector2()) is not null);
            stillFor = isAtRest ? stillFor + 1 : 0;
            if (user.GetCurrentPlanId() == "ShakeHead")
                return false;
        }

        return stillFor > 0;
    }

    private void SendAllAway()
    {
        GameSave.SetCurrency(Currency.Food, 500);
        Vector3 offstage = GameController.IsMainHouse() ? new(400, 1500, 0)
            : GameController.IsSecondHouse() ? new(250, 900, 0) : new(262, 232, 0);
        foreach (Villager person in _users)
        {
            person.GiveUp();
            person.PlaceOn(HvGrid.Instance.NodeFromWorldPoint(offstage));
            person.StartPlan("Confused");
        }
    }
}
