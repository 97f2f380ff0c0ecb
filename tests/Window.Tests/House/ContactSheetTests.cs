using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Text.RegularExpressions;
using Engine;
using Engine.Drawing;
using Navigation;
using Newtonsoft.Json;

namespace Window.Tests.House;

/// <summary>
/// Shows an adult, a child and pets using things, for a person to look at. It takes a few kinds; "tools/contact-sheet" runs it for all.
/// </summary>
public sealed class ContactSheetTests : PlayedWindow
{
    private const int Tile = 220;
    private const float Near = 90;

    /// <summary>Pieces above this width are shown smaller.</summary>
    private const float WidestPiece = 150;

    /// <summary>In steps of 0.4 seconds. Not everything with seats is sat on by everybody.</summary>
    private const int LongestWayToSeat = 20;

    private static readonly Regex s_kinds = new(
        Environment.GetEnvironmentVariable("CONTACT_SHEET") ?? "^(Toilet|Shower|KidsBedFurn|PicnicTable|WallClock|PetBed_Small)$");
    private static readonly bool s_showsAllModels = Environment.GetEnvironmentVariable("ALL_MODELS") is not null;

    /// <summary>Each kind of toy is for one of these.</summary>
    private static readonly (PetType Type, string Breed)[] s_pets =
        [(PetType.Cat, "Tabby"), (PetType.Dog, "Terrier"), (PetType.Rodent, "Hamster")];

    private Villager[] _people;
    private Pet[] _pets = [];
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
        FurnitureInUse.RemoveAll();
        _pets = [.. s_pets.Select(static pet => VillagerManager.Instance.CreatePet(new PetSave(pet.Type, pet.Breed))!)];
        IEnumerable<ObjectDesign> kinds = Directory.GetFiles(Path.Combine(HeadlessGame.ContentFolder, "../../content/objects/furniture"))
            .Order().Select(static file => DesignOf(Path.GetFileNameWithoutExtension(file)))
            .Where(static design => DataStorage.StoreItems.Any(item => item.Id == design.Id))
            .Where(static design => s_kinds.IsMatch(design.ObjectType) || s_kinds.IsMatch(design.Id))
            .DistinctBy(static design => s_showsAllModels ? design.Id : design.ObjectType);
        foreach (ObjectDesign design in kinds)
            foreach (string facing in design.Back is null ? ["SE", "SW"] : (string[])["SE", "SW", "NW", "NE"])
            {
                PlaceableInteractiveObject piece = Place(design, facing);
                ShowInUse(piece, sheet);
                FurnitureInUse.Remove(piece);
            }
    }

    [MemberNotNull(nameof(_people), nameof(_caption))]
    private void Arrive()
    {
        _people = [.. VillagerManager.Instance.villagers];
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

    private PlaceableInteractiveObject Place(ObjectDesign design, string facing)
    {
        PlaceableInteractiveObject piece = FurnitureInUse.Take(design.Id, facing);
        if (design.OnWall)
            HangUp(piece);
        FurnitureInUse.Put(piece);
        Player.Game.Tick();
        return piece;
    }

    /// <summary>Finds a wall that goes the way the piece faces.</summary>
    private static void HangUp(PlaceableInteractiveObject piece)
    {
        for (int y = 1100; y < 1600; y += 100)
            for (int x = 900; x < 1700; x += 100)
            {
                piece.SetPosition(new Vector3(x, y, 0));
                bool fits = piece.IsValidDrop(out Vector3? nearby);
                if (nearby is { } wall)
                    piece.SetPosition(wall);
                if (fits || nearby is not null)
                    return;
            }
    }

    /// <summary>With all models, one user is enough for each. What nobody uses is shown by itself.</summary>
    private void ShowInUse(InteractiveObject thing, ContactSheet sheet)
    {
        AbstractVillager[] users = thing.hotSpotPetPlanID.Length > 0 ? _pets : thing.IsPOI() ? _people : [];
        bool isUsed = false;
        foreach (AbstractVillager user in users)
        {
            SendAllAway();
            Drop(user, thing);
            if (!IsUsed(user, thing))
                continue;
            Shoot(thing, user.GetCurrentPlanId(), sheet);
            isUsed = true;
            if (s_showsAllModels)
                break;
        }

        SendAllAway();
        if (!isUsed)
            Shoot(thing, "nobody", sheet);
    }

    private void Shoot(InteractiveObject thing, string doing, ContactSheet sheet)
    {
        Vector2 middle = thing.mySprite!.Area.Centre + new Vector2(0, 30);
        _caption.Text = $"{(thing is PlaceableInteractiveObject ? thing.identifier : thing.ObjectType)} {thing.facingDirection}: {doing}";
        float scale = MathF.Max(1, thing.mySprite.Area.Width / WidestPiece);
        _caption.Transform.Position = new Vector3(middle + new Vector2(0, -88 * scale), 0);
        sheet.Add(ShootWorld(middle, DefaultView * scale));
    }

    private static void Drop(AbstractVillager user, InteractiveObject thing)
    {
        if (user is Villager person)
            person.Dirtiness = 60;
        user.Energy = 20;
        user.SetPosition(thing.GetStandPointInWorld(ensureWalkablePoint: false));
        user.UpdateCurrentNode();
        user.AnimationController.SetDirection(StandingRoom.PointToFace(thing, user.Position.AsVector2()) - user.Position.AsVector2());
        thing.InteractWithObject(user.Position, user, userInteraction: true);
    }

    /// <summary>Waits until the user has come to rest at the thing. Some fetch a book or their laundry first.</summary>
    /// <returns>False if the user refuses or only goes elsewhere.</returns>
    private bool IsUsed(AbstractVillager user, InteractiveObject thing)
    {
        int stillFor = 0;
        for (int tries = 0; tries < 150 && stillFor < 4; tries++)
        {
            Vector3 before = user.Position;
            Player.Game.Play(0.4);
            // Nobody rests in a pool.
            bool isAtRest = (user.Position == before || thing is PoolInterObject && tries > LongestWayToSeat)
                && IsAt(user, thing)
                && (tries > LongestWayToSeat || thing.SitPointCount == 0 || ObjectLook.FindSeat(user.Position.AsVector2()) is not null);
            stillFor = isAtRest ? stillFor + 1 : 0;
            if (user.GetCurrentPlanId() == "ShakeHead")
                return false;
        }

        return stillFor > 0;
    }

    /// <summary>A fixture's plan may name another thing of the room.</summary>
    private static bool IsAt(AbstractVillager user, InteractiveObject thing) =>
        (user.planObject == thing || thing is StationaryInteractiveObject) && FurnitureInUse.Distance(user, thing) < Near;

    private void SendAllAway()
    {
        GameSave.SetCurrency(Currency.Food, 500);
        GameSave.ResetBehaviours();
        Vector3 offstage = GameController.IsMainHouse() ? new(400, 1500, 0)
            : GameController.IsSecondHouse() ? new(250, 900, 0) : new(262, 232, 0);
        foreach (AbstractVillager one in _people.Concat<AbstractVillager>(_pets))
        {
            one.GiveUp();
            one.PlaceOn(HvGrid.Instance.NodeFromWorldPoint(offstage));
            one.StartPlan(one is Pet ? "Stall" : "Confused");
        }
    }
}
