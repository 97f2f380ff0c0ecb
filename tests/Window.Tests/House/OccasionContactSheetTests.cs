using System.Numerics;

namespace Window.Tests.House;

/// <summary>Shows furniture that waits for an occasion: wet laundry, high grass, a fire. "tools/contact-sheet" has the rest.</summary>
public sealed class OccasionContactSheetTests : PlayedWindow
{
    /// <summary>World units within which somebody is at the piece.</summary>
    private const float AtHand = 60;

    /// <summary>Seconds of play: the wash comes before the dryer.</summary>
    private const int LongestWait = 200;

    private static readonly (string Item, Action Occasion)[] s_occasions =
    [
        ("Dryer", static () => PutBeside("Washer")),
        ("LawnMower", GrowGrass),
        ("UltimateLawnMower", GrowGrass),
        ("LaundryBasketWicker", DropSocks),
        // What is broken stays so.
        ("HouseholdTools", static () => EventManager.Game.OnPropActivate("MalfunctionKitchenSink")),
        ("DeluxeHouseholdTools", static () => EventManager.Game.OnPropActivate("MalfunctionKitchenSink")),
        ("FireExtinguisher", static () => EventManager.Game.OnPropActivate("MalfunctionStoveFire")),
    ];

    [Fact]
    public void Everything_is_used_when_its_time_has_come()
    {
        Player.Launch();
        Residents.Add("Ann Park", VillagerGender.female, 30);
        Residents.SkipOpening();
        Player.EnterHouse();
        RoomManager.instance!.TurnRoomOn("Garden10_NE_Lawn", noWorkers: true);
        Player.Wait(1);
        using var sheet = new ContactSheet("sheet-occasions", tile: 440, columns: 4, rows: 2);
        List<string> unused = [];
        foreach ((string item, Action occasion) in s_occasions)
        {
            HashSet<string> plans = [];
            if (!IsUsed(item, occasion, sheet, plans))
                unused.Add($"{item}, but {string.Join(", ", plans)}");
        }

        Assert.Empty(unused);
    }

    private static void PutBeside(string item)
    {
        PlaceableInteractiveObject piece = FurnitureInUse.Take(item);
        piece.SetPosition(piece.Transform.Position + new Vector3(160, 0, 0));
        FurnitureInUse.Put(piece);
    }

    private static void GrowGrass() => Hearthvale.GardenAndLawn.LawnAndGardenManager.SetLawnAsLong("Garden10_NE_Lawn");

    private static void DropSocks()
    {
        PutBeside("Dryer");
        for (int i = 0; i < 6; i++)
            SockPileInterObject.Instance!.addSock();
    }

    /// <param name="plans">Receives what the person does instead.</param>
    private bool IsUsed(string item, Action occasion, ContactSheet sheet, HashSet<string> plans)
    {
        Villager ann = VillagerManager.Instance.villagers[0];
        ann.GiveUp();
        ann.Energy = 80;
        GameSave.SetCurrency(Currency.Food, 500);
        PlaceableInteractiveObject piece = FurnitureInUse.Put(FurnitureInUse.Take(item));
        occasion();
        Player.Game.Play(0.5);
        ann.SetPosition(piece.GetStandPointInWorld(ensureWalkablePoint: true));
        ann.UpdateCurrentNode();
        piece.InteractWithObject(ann.Position, ann, userInteraction: true);
        bool isUsed = false;
        for (int second = 0; second < LongestWait && !isUsed; second++)
        {
            Player.Game.Play(1);
            plans.Add(ann.GetCurrentPlanId());
            isUsed = ann.AtLawn || ann.CurrentStep is { action: "play anim" } && ann.GetCurrentPlanId() is not ("" or "ShakeHead")
                && FurnitureInUse.Distance(ann, piece) < AtHand;
        }

        Player.Game.Play(1);
        sheet.Add(ShootWorld(ann.Position.AsVector2() + new Vector2(0, 40), DefaultView));
        ann.GiveUp();
        FurnitureInUse.RemoveAll();
        return isUsed;
    }
}
