using System.Numerics;
using Navigation;

namespace Window.Tests.House;

public sealed class FullHouseTests : PlayedWindow
{
    [Fact]
    public void The_house_is_shown_fully_built_and_furnished()
    {
        Player.StartNewGame();
        FullHouse.Build(Player);
        for (int years = 4; years < 60; years += 7)
            VillagerManager.Instance.CreateVillager("", VillagerGender.none, years);
        VillagerManager.Instance.ShuffleAllVillagers(firstLoad: false);
        Player.Wait(40);
        PhotographWorld("house-furnished", new Vector2(1220, 1210), 640);
    }

    [Theory]
    [InlineData(1332, 1388, false)] // behind the kitchen counter
    [InlineData(1396, 1396, true)] // beside it
    [InlineData(896, 1212, false)] // among the pets' bowls
    public void Nobody_stops_behind_or_in_a_thing(float x, float y, bool suits)
    {
        Villager founder = Player.StartNewGame();
        Player.Wait(1);

        Vector3 wanted = new(x, y, 0), place = new(StandingRoom.Find(founder, new Vector2(x, y), target: null), 0);
        Assert.Equal(suits, HvGrid.Instance.FindFloorBeside(place) == HvGrid.Instance.NodeFromWorldPoint(wanted));
    }

    [Fact]
    public void Whoever_uses_a_thing_is_not_hidden_by_another()
    {
        Villager founder = Player.StartNewGame();
        FullHouse.Build(Player);
        Player.Wait(1);

        Assert.Empty(
            from thing in Island.instance!.GetInteractiveObjects()
            where thing is not AbstractVillager && thing.standPoints.Count > 0
            let place = StandingRoom.Find(founder, thing.GetStandPointInWorld(ensureWalkablePoint: false).AsVector2(), thing)
            let floor = HvGrid.Instance.FindFloorBeside(new Vector3(place, 0))!.WorldPosition.AsVector2()
            where DepthOrder.Screens(except: thing.Owner.Get<Standing>()).Any(screen => screen.Hides(floor))
            select thing.Name);
    }
}
