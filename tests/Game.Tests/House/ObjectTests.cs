using System.Numerics;
using Engine;

namespace Game.Tests.House;

public sealed class ObjectTests : IDisposable
{
    private readonly InteractiveObject _couch = new SceneObject("Couch").Add<StationaryInteractiveObject>();

    public void Dispose()
    {
        World.Clear();
        Statics.Reset();
    }

    [Fact]
    public void A_seat_has_one_occupant_until_it_is_released()
    {
        _couch.semaphores = ["Seat0", "Seat1"];

        Assert.True(_couch.IsSemaphoreFree("Seat0", "Ann"));
        Assert.True(_couch.IsSemaphoreFree("Seat0", "Ann"));
        Assert.False(_couch.IsSemaphoreFree("Seat0", "Tom"));
        Assert.True(_couch.IsSemaphoreFree("", "Tom", out int seat));
        Assert.Equal((1, "Seat1"), (seat, _couch.ValueOfSemaphoreContain("Tom")));
        Assert.False(_couch.IsSemaphoreFree("Balcony", "Kim"));

        _couch.HandleReleaseSemaphore("Ann");
        Assert.True(_couch.WouldBeFree("Seat0", "Kim"));
        Assert.False(_couch.DoesSemaphoreContain("Ann"));
    }

    [Fact]
    public void A_timed_prop_ends_by_itself_and_hides_its_opposite_decal()
    {
        var clock = new ManualClock();
        Clock.Source = clock;
        var closed = new SceneObject("Closed");
        Prop open = Add(new Prop { id = "Open", propType = "Doors", isTimed = true, timer = 20, oppositeDecal = closed });
        World.Tick(0.1f);

        _couch.ActivateProp("Doors");
        Assert.Equal((true, false), (open.Owner.ActiveSelf, closed.ActiveSelf));
        // The device's clock may be set while it runs.
        clock.UtcOffset = TimeSpan.FromHours(-1);
        clock.UtcNow = clock.UtcNow.AddDays(-1);
        clock.Advance(15);
        EventManager.Game.OnPropActivate("Open");
        clock.Advance(15);
        World.Tick(0.1f);
        Assert.True(_couch.PropIsActive("Open"), "Switching it on again begins its time anew.");

        clock.Advance(6);
        World.Tick(0.1f);
        Assert.Equal((false, true), (open.Owner.ActiveSelf, closed.ActiveSelf));
        Clock.Source = new DeviceClock();
    }

    [Fact]
    public void What_belongs_to_an_object_stays_when_all_props_are_switched_off()
    {
        Prop fire = Add(new Prop { id = "Fire", startActive = true }), smoke = Add(new Prop { id = "Smoke" });
        smoke.Activate(playSound: false);
        EventManager.Game.OnDeactivateAllProps();
        Assert.Equal((true, false), (fire.isActive, smoke.isActive));
    }

    [Fact]
    public void A_thing_that_is_not_shown_yet_is_switched_off_with_all_others()
    {
        Prop smoke = Add(new Prop { id = "Smoke" });
        _couch.Owner.SetActive(false);
        EventManager.Game.OnPropActivate("Smoke");
        EventManager.Game.OnDeactivateAllProps();
        Assert.False(smoke.isActive);
    }

    [Fact]
    public void A_dreidel_rests_until_somebody_spins_it()
    {
        Prop dreidel = Add(new PropDreidel { id = "Dreidel", startActive = true });
        Assert.False(dreidel.isActive);
        _couch.ActivateProp("Dreidel");
        Assert.True(dreidel.isActive);
    }

    [Fact]
    public void A_prop_whose_room_was_replaced_stays_off()
    {
        Prop fire = Add(new Prop { id = "Fire" });
        EngineObject.DestroyNow(fire.Owner);
        fire.Activate(playSound: false);
        Assert.False(fire.isActive);
    }

    [Theory]
    [InlineData("Door 120 -45", "Door", 120, -45)]
    [InlineData("  Door 120 -45  ", "Door", 120, -45)]
    [InlineData("Door  120 -45", "Door", 0, 120)]
    [InlineData("Door 120 here", "Door", 120, 0)]
    [InlineData("Gate\r\nDoor 1 2 3", "Door", 1, 2)]
    public void Waypoints_are_a_name_and_two_whole_numbers(string text, string id, int x, int y)
    {
        Metadata.WayPoint point = Assert.Single(global::Island.ReadWayPoints(text));
        Assert.Equal((id, new Vector2(x, y)), (point.iD, point.Loc()));
    }

    private Prop Add(Prop prop)
    {
        new SceneObject(prop.id, _couch.Transform).Add(prop);
        _couch.props.Add(prop);
        return prop;
    }
}
