using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Tests.Playing;

public sealed class AimTests
{
    private static readonly string[] s_targets =
    [
        "KitchenFridge", "KitchenSink", "KitchenCounter", "KitchenTrash", "KitchenTable", "KitchenNECounter", "RadioFurn",
        "FireExtinguisher", "CouchFurn", "BookCaseFurn", "KidsBedFurn", "DresserFurn", "AdultBedFurn", "Shower", "Toilet", "Sink",
        "OfficePhone", "OfficeBookShelf", "OfficeWorkStation1", "OfficeWorkStation2",
    ];

    private static Camera Camera => CameraController.GetMainCamera()!;

    [Fact]
    public void Twenty_drops_reach_the_thing_under_the_ring()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        foreach (string type in s_targets)
        {
            InteractiveObject thing = World.FindAll<InteractiveObject>().First(one => one.ObjectType == type);
            player.WaitUntil(() => !founder.IsHidden(), 60);
            player.Drag(founder, thing, whileHeld: () =>
            {
                Vector3 ring = World.Find("SelectionMarker")!.Transform.Position;
                Assert.Contains(thing.Owner.GetAllInChildren<Collider>(), shape => shape.Contains(new Vector2(ring.X, ring.Y)));
                Assert.Same(thing, GameController.WithinPointOfInterest(founder.Transform));
            });
            Assert.True(founder.IsDoingUserPlan() || founder.GetCurrentPlanId() == "ShakeHead", $"{type}: {founder.GetCurrentPlanId()}");
        }
    }

    [Fact]
    public void A_drop_on_a_chair_reaches_its_table()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        foreach ((string type, int seat) in ((string, int)[])[("KitchenTable", 4), ("OfficeWorkStation1", 0)])
        {
            InteractiveObject table = World.FindAll<InteractiveObject>().First(one => one.ObjectType == type);
            Vector3 chair = table.GetSitPointInWorld(seat);
            player.Drag(founder, new Vector2(chair.X, chair.Y - 10), whileHeld: () =>
                Assert.Same(table, GameController.WithinPointOfInterest(founder.Transform)));
            Assert.True(founder.IsDoingUserPlan(), type);
        }
    }

    [Fact]
    public void The_ring_of_a_swimmer_lies_where_they_are_seen()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        PlaceableInteractiveObject pool = FurnitureInUse.Put(FurnitureInUse.Take("KidsPool"));
        player.Drag(founder, pool);
        player.WaitUntil(() => founder.IsSwimming, 20);
        player.Wait(0.2);
        Vector3 ring = World.Find("SelectionMarker")!.Transform.Position, seen = founder.AnimationController.Transform.Position;
        Assert.InRange(Vector2.Distance(ring.AsVector2(), seen.AsVector2()), 0, 3);
    }

    [Fact]
    public void The_ring_steps_aside_with_a_walker()
    {
        using var player = new Player();
        player.Launch();
        Residents.Add("Ann Park", VillagerGender.female, 30);
        Residents.Add("Tom Park", VillagerGender.male, 30);
        Residents.SkipOpening();
        player.EnterHouse();
        Villager ann = VillagerManager.Instance.villagers[0], tom = VillagerManager.Instance.villagers[1];
        VillagerSelectionAndReportController.SelectedVillager = ann;
        player.WaitUntil(Passes, 120);
        Vector3 ring = World.Find("SelectionMarker")!.Transform.Position, seen = ann.AnimationController.Transform.Position;
        Assert.InRange(Vector2.Distance(ring.AsVector2(), seen.AsVector2()), 0, 4);

        bool Passes()
        {
            tom.SetPosition(ann.Position + new Vector3(0, 8, 0));
            return ann.Owner.Get<StandingFigure>()!.Spot is { Thing: null, Aside: var aside } && aside.Length() > 10;
        }
    }

    [Theory]
    [InlineData(640, 620, false)]
    [InlineData(1120, 600, false)]
    [InlineData(640, 715, true)]
    public void The_view_scrolls_only_when_somebody_is_held_at_the_edge(float x, float y, bool scrolls)
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        player.Drag(founder, Target.OnScreen(new Vector2(x, y)), whileHeld: () =>
        {
            Vector3 before = Camera.Transform.Position;
            player.Wait(1);
            Assert.Equal(scrolls, before != Camera.Transform.Position);
        });
    }

    [Fact]
    public void After_a_return_the_view_opens_on_somebody()
    {
        using var player = new Player();
        player.StartNewGame();
        player.ComeBackAfter(TimeSpan.FromHours(1));

        Villager founder = VillagerManager.Instance.villagers[0];
        Assert.Same(founder, VillagerSelectionAndReportController.SelectedVillager);
        Assert.True(Camera.Visible.Contains(new Vector2(founder.Position.X, founder.Position.Y)));
    }
}
