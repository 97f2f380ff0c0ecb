using System.Numerics;

namespace Game.Tests.House.Upkeep;

public sealed class BreakdownWalkTests : HouseKeeper
{
    private static bool IsBroken => Island.instance!.IsAnyMalfunctionActive();

    [Fact]
    public void The_family_mends_what_it_can()
    {
        Furnish("Washer", new Vector2(1500, 1150));
        Player.Game.Time.Advance(400);
        (string Kind, string Dropped)[] repairs =
        [
            ("kitchensink", "KitchenSink"), ("brsink", "BathroomSink"), ("toilet", "HouseholdTools"), ("shower", "Shower"),
            ("stovefire", "FireExtinguisher"), ("dryer", "WasherBroken"),
        ];
        foreach ((string kind, string dropped) in repairs)
        {
            LetBreak(kind);
            Player.Drag(Ann, Thing(dropped));
            Hurry(() => !IsBroken && !Rooms.ActiveMalfunctions(), 120, kind);
        }

        Assert.True(FurnitureOnMapManager.Instance.HasFurniture("Washer"));
    }

    [Fact]
    public void A_called_worker_mends_every_kind()
    {
        Furnish("Dryer", new Vector2(1500, 1150));
        Furnish("FlatScreenSmall", new Vector2(1600, 1100));
        Player.Game.Time.Advance(400);
        (string Service, string Kinds)[] services =
        [
            ("Plumber", "kitchensink brsink toilet shower cloggedbr"), ("Appliance", "stovefire fridge dryer"), ("Exterminator", "ants"),
            ("Internet", "internet"), ("Computer", "computer"), ("CableTV", "cable"),
        ];
        foreach ((string service, string kinds) in services)
            foreach (string kind in kinds.Split(' '))
            {
                LetBreak(kind);
                CallRepair(service);
                Hurry(() => !IsBroken && !Rooms.ActiveMalfunctions(), 180, kind);
                Hurry(() => GameSave.CalledRepairs.Count == 0, 180, kind);
            }
    }

    [Fact]
    public void A_worker_who_was_paid_before_the_game_closed_comes_afterwards()
    {
        Player.Game.Time.Advance(400);
        LetBreak("fridge");
        GameSave.SetCurrency(Currency.Coins, 50);
        CallRepair("Appliance");
        Assert.Equal(["ApplianceRepair"], GameSave.CalledRepairs);

        Player.ComeBackAfter(TimeSpan.FromMinutes(30));
        Assert.True(IsBroken);
        Hurry(() => !IsBroken, 180);
    }

    [Fact]
    public void Nothing_breaks_in_the_first_minutes_or_beyond_its_cap()
    {
        Draw("fridge");
        Island.instance!.CheckForMalfunction();
        Assert.False(IsBroken);

        Player.Game.Time.Advance(400);
        GameSave.SetWorldState(WorldState.Fridge, Rooms.MalfunctionCap("Fridge"));
        Island.instance.CheckForMalfunction();
        Draw("cable");
        Island.instance.CheckForMalfunction();
        Assert.False(IsBroken);
    }

    private static void Draw(string kind) => SimLoopInfo.GetMalfunctionWeightData().malWeights = new() { [kind] = 1 };

    /// <summary>Brings the next check forward and loads its dice.</summary>
    private void LetBreak(string kind)
    {
        Draw(kind);
        GameSave.MalfunctionTimer = GameSystem.GetGameDateTime();
        Hurry(() => IsBroken, 20, kind);
    }
}
