using System.Numerics;
using Engine;
using Engine.Assets;
using Game.Tests.Plans;
using Hearthvale.Character;
using Hearthvale.Weather;
using Navigation;
using Newtonsoft.Json;
using TileMap;

namespace Game.Tests.House;

/// <summary>Whatever can be bought is used by whoever is put on it, whichever way it stands.</summary>
public sealed class FurnitureUseTests : IDisposable
{
    private const float Near = 60;

    /// <summary>Who stands at a piece has only a cell of the floor for it.</summary>
    private const float NearPlace = 12;

    private const string Used = "used", Refused = "refused", Beside = "beside";

    /// <summary>Some fetch a book or a meal first.</summary>
    private const double LongestErrand = 120;

    private static readonly string[] s_facings = ["SE", "SW", "NW", "NE"];

    /// <summary>These wait for laundry, hunger, tall grass or something broken, or call everybody to a party around them.</summary>
    private static readonly string[] s_tools =
    [
        "BasicToolBox", "DeluxeHouseholdTools", "FireExtinguisher", "Lawnmower", "LaundryBasket", "LaundryWasherFurn", "LaundryDryerFurn",
        "WasherBroken", "DryerBroken", "CleaningSuppliesFurn", "PetFoodTray", "BirthdayBanner",
    ];

    /// <summary>What children do with these, nobody would send them to do.</summary>
    private static readonly string[] s_mischief = ["CandleOnHolder", "XmasStockings"];

    /// <summary>Seconds at a piece after which somebody really uses it.</summary>
    private const double InEarnest = 1.5;

    /// <summary>Seconds beside a piece in which somebody makes a bed, for example.</summary>
    private const double Long = 6;

    /// <summary>Types and models with seats that aren't for the usual plan, which leads beside or into them.</summary>
    private static readonly string[] s_places = ["Pool", "PlayStructure", "Tent", "ElectronicScreenDiningTable"];

    private readonly LivingHouse _house = new(
        5,
        new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc),
        ("Ann Park", VillagerGender.female, 30),
        ("Ben Park", VillagerGender.male, 8),
        ("Cid Park", VillagerGender.male, 2));

    private readonly List<string> _said = LivingHouse.Listen();

    public void Dispose() => _house.Dispose();

    /// <summary>
    /// One model of each type and all toys, each in another direction than its neighbour; with ALL_MODELS=1 all models in all directions.
    /// </summary>
    [Fact]
    public void Whoever_is_put_on_furniture_uses_it_or_says_no()
    {
        bool takesAll = Environment.GetEnvironmentVariable("ALL_MODELS") is not null;
        FurnitureInUse.RemoveAll();
        List<string> unused = [];
        int turn = 0;
        foreach (ObjectDesign design in Designs()
            .DistinctBy(design => takesAll || design.ObjectType == "KidsToysFurn" ? design.Id : design.ObjectType))
        {
            string[] sides = design.Back is null ? s_facings[..2] : s_facings;
            foreach (string facing in takesAll ? sides : [sides[turn++ % sides.Length]])
            {
                PlaceableInteractiveObject piece = Place(design.Id, facing);
                if (IsForPeople(piece))
                {
                    string[] answers = [.. LivingHouse.People.Select(person => Try(person, piece))];
                    if (!answers.Contains(Used) || answers.Except([Used, Refused, Beside]).Any())
                        unused.Add($"{design.Id} {facing} ({string.Join(", ", answers)})");
                }

                FurnitureInUse.Remove(piece);
            }
        }

        Assert.True(unused.Count == 0, string.Join(", ", unused));
        Assert.Empty(_house.Complaints);
    }

    [Fact]
    public void Whatever_people_use_by_themselves_they_also_use_when_put_on_it()
    {
        HashSet<string> sought =
            [.. from plan in DataStorage.IdlePlans where !plan.requirements.mustBePet select plan.requirements.reqObject];

        Assert.Empty(Designs()
            .DistinctBy(static design => design.ObjectType)
            .Where(design => sought.Contains(design.ObjectType) && !s_mischief.Contains(design.ObjectType))
            .Where(static design => !FurnishedHouse.Take(design.Id).IsPOI())
            .Select(static design => $"FurnitureUses.cs has no row for {design.ObjectType}"));
    }

    [Fact]
    public void Nobody_chooses_furniture_by_themselves_from_which_a_player_would_be_refused()
    {
        Villager person = LivingHouse.People[0];
        List<string> refused = [];
        foreach (PlaceableIntObjectAgeGatePlan piece in
            Designs().DistinctBy(design => design.ObjectType).Select(design => FurnishedHouse.Take(design.Id))
                .OfType<PlaceableIntObjectAgeGatePlan>())
        {
            BehaviorRequirements required = DataStorage.FindPlan(piece.hotSpotPlanID)!.requirements;
            int last = required.maxAgeReq > 0 ? required.maxAgeReq - 1 : 60;
            foreach (int age in (int[])[Math.Max(1, required.minAgeReq), last])
            {
                person.status!.age = age * VillagerInfo.GetAgeData().ageSlices;
                if (piece.GetObjectPlan(person, out _, out _) == piece.failBehavior)
                    refused.Add($"{piece.ObjectType} at {age}");
            }
        }

        Assert.Empty(refused);
    }

    [Fact]
    public void Every_piece_tests_the_place_where_it_is_put()
    {
        Assert.Empty(Designs().Where(design => Footprints(design).Any(IsTakenAnywhere)).Select(design => design.Id));

        static ContentBlock[] Footprints(ObjectDesign design) =>
            FMapFileType.Read((byte[])AssetBundleManager.GetAsset("item_" + design.Id, typeof(byte[]))!, isCMap: false);

        static bool IsTakenAnywhere(ContentBlock side) =>
            side.Content.Cast<FMapContent?>().All(static cell => cell is null or { Redirector: FMapRedirector.eMatching_AnyContent });
    }

    /// <summary>The figure that lies is drawn for the front: from behind, its legs hang in the air. A quilt hides them.</summary>
    [Fact]
    public void Whoever_lies_without_a_quilt_is_seen_from_the_front_only()
    {
        Assert.Empty(Designs()
            .Where(design => design.Back is not null && DataStorage.StoreItems.Any(item => item.Id == design.Id)
                && design.Seats.Any(seat => seat is { Pose: "lie", IsCovered: false }))
            .Select(design => design.Id));
    }

    [Fact]
    public void Pets_play_only_with_toys_for_their_kind()
    {
        PlaceableInteractiveObject ball = Place("Tennisball", "SE");
        Pet cat = VillagerManager.Instance.CreatePet(new PetSave(PetType.Cat, "Tabby"))!;
        Pet dog = VillagerManager.Instance.CreatePet(new PetSave(PetType.Dog, "Terrier"))!;
        _house.Live(1);
        foreach (Pet pet in (Pet[])[cat, dog])
            ball.InteractWithObject(pet.Position, pet, userInteraction: true);

        Assert.NotEqual("PetUsingTennisball", cat.GetCurrentPlanId());
        Assert.Equal("PetUsingTennisball", dog.GetCurrentPlanId());
    }

    [Theory]
    [InlineData("Ann", 0, "Eva", 1)]
    [InlineData("Anna", 1, "Lisa", 0)]
    [InlineData("Annie", 2, "Clara", 0)]
    public void The_seat_of_a_sofa_goes_by_the_length_of_the_name_and_then_the_lowest_free_one(
        string first, int firstSeat, string second, int secondSeat)
    {
        PlaceableInteractiveObject sofa = Place("CouchCorduroy", "SE");
        (Villager one, Villager other, Villager third) = (LivingHouse.People[0], LivingHouse.People[1], LivingHouse.People[2]);
        (one.Name, other.Name) = (first, second);

        Assert.Equal(firstSeat, FurnitureOnMapManager.Instance.FindPeepSlot(sofa, one));
        Assert.Equal(secondSeat, FurnitureOnMapManager.Instance.FindPeepSlot(sofa, other));
        Assert.Equal(3 - firstSeat - secondSeat, FurnitureOnMapManager.Instance.FindPeepSlot(sofa, third));
    }

    [Fact]
    public void A_child_jumps_on_the_bed_on_which_they_were_put()
    {
        Villager child = LivingHouse.People[1];
        Place("BedOakDouble", "SE");
        PlaceableInteractiveObject own = FurnitureInUse.Take("KidsBedBoat");
        own.SetPosition(own.Transform.Position + new Vector3(200, 0, 0));
        FurnitureInUse.Put(own);
        child.Energy = 90;

        own.InteractWithObject(child.Position, child, userInteraction: true);
        _house.Live(0.5);

        Assert.Equal(("JumpOnBed", own), (child.GetCurrentPlanId(), child.planObject));
    }

    [Fact]
    public void Only_one_irons_on_a_board()
    {
        PlaceableInteractiveObject board = Place("IroningBoardStd", "SE");
        (Villager one, Villager other) = (LivingHouse.People[0], LivingHouse.People[1]);
        other.status!.age = one.status!.age;
        board.InteractWithObject(one.Position, one, userInteraction: true);
        _house.LiveUntil(() => one.planObject == board && IsAt(one, board), 60);

        board.InteractWithObject(other.Position, other, userInteraction: true);
        _house.Live(0.5);

        Assert.Equal(("UseIroningBoard", false), (one.GetCurrentPlanId(), other.GetCurrentPlanId() == "UseIroningBoard"));
    }

    [Fact]
    public void Who_is_put_on_a_thing_in_use_stands_beside_its_user()
    {
        PlaceableInteractiveObject easel = Place("EaselMaster", "SE");
        (Villager one, Villager other) = (LivingHouse.People[0], LivingHouse.People[1]);
        LivingHouse.Drop(one, on: easel.Middle);
        _house.Live(3);
        Assert.Equal(("DrawingOnEasel", easel), (one.GetCurrentPlanId(), one.planObject));

        LivingHouse.Drop(other, on: easel.Middle);

        Assert.InRange(Vector2.Distance(one.Position.AsVector2(), other.Position.AsVector2()), 20, 100);
    }

    [Fact]
    public void Nobody_sits_inside_another_who_shares_the_piece()
    {
        // Across and up the screen: closer than this, one figure is inside the other.
        Vector2 apart = new(20, 12);

        IEnumerable<string> narrow =
            from design in Designs()
            where !s_places.Contains(design.ObjectType)
            let seats = design.Seats.Select(static seat => seat.At + new Vector2(0, seat.Height)).ToArray()
            where seats.Index().Any(seat => seats.Skip(seat.Index + 1).Any(other => ((seat.Item - other) / apart).Length() < 1))
            select design.Id;

        Assert.Empty(narrow);
    }

    [Fact]
    public void People_on_both_sides_of_a_table_face_it()
    {
        foreach ((string table, string across) in new[] { ("SE", "NW"), ("SW", "NE"), ("NW", "SE"), ("NE", "SW") })
        {
            PlaceableInteractiveObject piece = Place("CafeteriaTable", table);
            Assert.Equal((table, across), (piece.Look!.FacingOf(0), piece.Look.FacingOf(1)));
            FurnitureInUse.Remove(piece);
        }
    }

    [Theory]
    [InlineData("turned")]
    [InlineData("lifted")]
    [InlineData("boxed")]
    public void Who_sits_on_a_piece_gets_up_when_it_is(string handled)
    {
        PlaceableInteractiveObject chair = Place("ArmchairMossy", "SE");
        Villager person = LivingHouse.People[0];
        person.SetPosition(chair.GetStandPointInWorld(ensureWalkablePoint: true));
        person.UpdateCurrentNode();
        chair.InteractWithObject(person.Position, person, userInteraction: true);
        _house.LiveUntil(() => IsAt(person, chair) && IsSeated(), 20);

        if (handled == "turned")
            chair.RotateAndSave(clockwise: true);
        else if (handled == "boxed")
            RoomOccupants.StopUsing([chair], null);
        else
            Lift(chair);
        // Without a walk.
        person.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        _house.Live(1);

        Assert.False(IsSeated());
        if (handled == "turned")
            Assert.False(IsAt(person, chair));

        bool IsSeated() => person.AnimationController is PeepAnimationController { IsSeated: true };
    }

    [Fact]
    public void A_guest_on_the_way_to_a_chair_that_is_turned_chooses_anew()
    {
        PlaceableInteractiveObject chair = Place("ArmchairMossy", "SE");
        VillagerManager.Instance.SpawnTempWorkersDoing("UseChair", setFocus: false, VillagerType.guest, lastOfCrew: false, room: null);
        Villager guest = VillagerManager.Instance.guests[0];
        _house.LiveUntil(() => guest.planObject == chair && guest.CurrentStep is { action: "go" }, 10);

        chair.RotateAndSave(clockwise: true);

        Assert.NotEqual(chair, guest.planObject);
    }

    [Fact]
    public void A_pet_leaves_a_bed_that_is_carried_away()
    {
        PlaceableInteractiveObject bed = Place("PetBed_Large", "SE");
        Pet dog = VillagerManager.Instance.CreatePet(new PetSave(PetType.Dog, "Terrier"))!;
        dog.SetPosition(bed.Transform.Position);
        bed.InteractWithObject(dog.Position, dog, userInteraction: true);
        _house.LiveUntil(() => dog.planObject == bed, 20);

        Lift(bed);

        Assert.NotEqual(bed, dog.planObject);
    }

    [Fact]
    public void No_outline_is_left_when_the_hand_lets_go_and_decorating_ends()
    {
        PlaceableInteractiveObject piece = Place("ArmchairMossy", "SE");
        Lift(piece);
        piece.AttachOutline();

        piece.StopDrag();
        global::House.GetFurnitureArrows()!.Dismiss();
        InventoryBar.IsDecorating = false;
        _house.Live(0.5);

        Assert.False(piece.Outline!.IsShown);
    }

    [Fact]
    public void An_empty_chair_is_free_for_whoever_the_player_sends()
    {
        PlaceableInteractiveObject chair = Place("ArmchairMossy", "SE");
        (Villager sent, Villager coming) = (LivingHouse.People[0], LivingHouse.People[1]);
        coming.PlaceOn(HvGrid.Instance.NodeFromWorldPoint(new Vector3(400, 1500, 0)));
        coming.StartPlan("UseChair");
        _house.LiveUntil(() => coming.planObject == chair, 5);

        sent.SetPosition(chair.GetStandPointInWorld(ensureWalkablePoint: true));
        sent.UpdateCurrentNode();
        chair.InteractWithObject(sent.Position, sent, userInteraction: true);

        _house.LiveUntil(() => IsAt(sent, chair), 10);
    }

    [Fact]
    public void Nobody_watches_a_television_that_is_carried_away()
    {
        PlaceableInteractiveObject television = Place("TVFlatScreenStd", "SW");
        Villager viewer = LivingHouse.People[0];
        viewer.StartPlan("WatchTVDispatch");
        viewer.TVObject = television;

        Lift(television);

        Assert.NotEqual("WatchTVDispatch", viewer.GetCurrentPlanId());
    }

    [Fact]
    public void Who_is_put_on_a_full_thing_says_so()
    {
        FurnitureInUse.RemoveAll();
        string[] items = ["PlasticCastleStd", "BlossomScreen", "BlossomTeaTable", "KidsBedPlain", "DreidelPainted", "PlayStructurePine"];
        foreach (string item in items)
        {
            PlaceableInteractiveObject piece = Place(item, "SE");
            foreach (string place in piece.semaphores)
                piece.HandleOccupySemaphore(place, "somebody");
            _said.Clear();

            LivingHouse.Drop(LivingHouse.People[1], on: piece.Middle);
            _house.Live(0.5);

            Assert.Equal([Utils.Localize("eSayTaken")], _said);
            FurnitureInUse.Remove(piece);
        }
    }

    [Theory]
    [InlineData("BlossomTeaTable", 0)]
    [InlineData("PlayCarRed", 1)]
    public void Who_is_put_on_an_empty_thing_in_the_rain_goes_in_without_calling_it_taken(string item, int person)
    {
        FurnitureInUse.RemoveAll();
        PlaceableInteractiveObject thing = Place(item, "SE");
        WeatherManager.WeatherCheat = EWeather.Raining;

        LivingHouse.Drop(LivingHouse.People[person], on: thing.Middle);
        _house.Live(0.5);

        Assert.Empty(_said);
        Assert.Equal("GettingOutOfRain", LivingHouse.People[person].GetCurrentPlanId());
    }

    private static void Lift(PlaceableInteractiveObject piece)
    {
        InventoryBar.IsDecorating = true;
        piece.CanDrag(new SceneObject("Hand").Add<GameInputControl>());
    }

    private static IEnumerable<ObjectDesign> Designs() =>
        AssetBundleManager.GetAssetBundleFromObjectName("item_CouchCorduroy")!.Names(AssetTypes.Text)
            .Where(name => name.StartsWith("item_", StringComparison.Ordinal))
            .Select(name => JsonConvert.DeserializeObject<ObjectDesign>((string)AssetBundleManager.GetAsset(name, typeof(string))!)!);

    private static bool IsForPeople(PlaceableInteractiveObject piece) =>
        piece.IsPOI() && piece.hotSpotPetPlanID.Length == 0 && !s_tools.Contains(piece.ObjectType);

    /// <returns>Whether somebody has used the piece, done something beside it or refused, or else what they do instead.</returns>
    private string Try(Villager person, PlaceableInteractiveObject piece)
    {
        foreach (Villager one in LivingHouse.People)
        {
            one.PlaceOn(HvGrid.Instance.NodeFromWorldPoint(new Vector3(400, 1500, 0)));
            one.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        }

        person.Energy = 60;
        person.SetPosition(piece.GetStandPointInWorld(ensureWalkablePoint: false));
        person.UpdateCurrentNode();
        _said.Clear();
        piece.InteractWithObject(person.Position, person, userInteraction: true);
        if (person.GetCurrentPlanId() == "ShakeHead")
            return _said.Count > 0 ? Refused : "refused without a reason";
        (double used, double beside, double longest) = (0, 0, 0);
        // On beds with a lamp or a screen one can also bounce.
        bool hasUsed = false, isOn = piece.Look!.Design.OnProp.Length == 0 || piece is BedIntObject || s_places.Contains(piece.ObjectType);
        DateTime before = _house.Now;
        _house.Game.HappensWithin(LongestErrand, HasStayed);
        return hasUsed ? isOn ? Used : "leaves it switched off" : longest >= Long ? Beside : person.GetCurrentPlanId();

        bool HasStayed()
        {
            double passed = (_house.Now - before).TotalSeconds;
            before = _house.Now;
            isOn |= piece.GetOnState();
            used = person.planObject == piece && IsAt(person, piece) ? used + passed : 0;
            // Behind a tree, small children stand farther off, where they are seen.
            beside = person.planObject == piece && FurnitureInUse.Distance(person, piece) < 2 * Near ? beside + passed : 0;
            longest = Math.Max(longest, beside);
            hasUsed |= used >= InEarnest;
            return hasUsed && isOn;
        }
    }

    /// <summary>Whether somebody is on one of the seats, or close to a piece that has none.</summary>
    private static bool IsAt(Villager person, PlaceableInteractiveObject piece)
    {
        int[] seats = s_places.Contains(piece.ObjectType) || s_places.Contains(piece.identifier)
            ? []
            : [.. Enumerable.Range(0, piece.SitPointCount)];
        return seats.Length == 0
            ? FurnitureInUse.Distance(person, piece) < Near
            : seats.Any(seat => Vector2.Distance(person.Position.AsVector2(), piece.GetSitPointInWorld(seat).AsVector2())
                < (piece.Look!.Design.Seats[seat].Pose == "stand" ? NearPlace : 3));
    }

    private static PlaceableInteractiveObject Place(string item, string facing) => FurnitureInUse.Put(FurnitureInUse.Take(item, facing));
}
