using System.Numerics;

namespace Engine.Tests;

public sealed class CollidersTests : IDisposable
{
    public void Dispose() => World.Clear();

    private static BoxCollider Box(string name, float x, float y, float size = 10, ColliderSet set = ColliderSet.Placed)
    {
        var thing = new SceneObject(name);
        thing.Transform.LocalPosition = new Vector3(x, y, 0);
        BoxCollider box = thing.Add<BoxCollider>();
        box.Size = new Vector2(size);
        box.Set = set;
        return box;
    }

    private static string Names(IEnumerable<Collider> found) => string.Join(' ', found.Select(c => c.Name));

    [Fact]
    public void Queries_find_only_colliders_of_the_requested_set()
    {
        Box("a", 0, 0);
        Box("b", 8, 0);
        Box("wall", 0, 0, 50, ColliderSet.House);
        Assert.Equal("a b", Names(Colliders.At(ColliderSet.Placed, new Vector2(4, 0))));
        Assert.Equal("b", Names(Colliders.InCircle(ColliderSet.Placed, new Vector2(16, 0), 4)));
        Assert.Equal("", Names(Colliders.InCircle(ColliderSet.Placed, new Vector2(16, 0), 2)));
        Assert.Equal("wall", Names(Colliders.At(ColliderSet.House, new Vector2(4, 0))));
    }

    [Fact]
    public void A_rotated_and_mirrored_collider_is_found_where_it_is_drawn()
    {
        BoxCollider box = Box("a", 100, 0);
        box.Size = new Vector2(40, 2);
        box.Centre = new Vector2(20, 0);
        box.Transform.LocalScale = new Vector3(-1, 1, 1);
        Assert.Equal("a", Names(Colliders.At(ColliderSet.Placed, new Vector2(70, 0))));
        box.Transform.LocalAngles = new Vector3(0, 0, 90);
        Assert.Equal("", Names(Colliders.At(ColliderSet.Placed, new Vector2(70, 0))));
        Assert.Equal("a", Names(Colliders.At(ColliderSet.Placed, new Vector2(100, -30))));
    }

    [Fact]
    public void An_inactive_room_still_finds_its_furniture()
    {
        PolygonCollider room = new SceneObject("room").Add<PolygonCollider>();
        room.SetPaths([[new(0, 0), new(100, 0), new(100, 100), new(0, 100)], [new(40, 40), new(60, 40), new(60, 60), new(40, 60)]]);
        room.AnswersWhenInactive = true;
        room.Owner.SetActive(false);
        Box("sofa", 20, 20);
        Box("edge", 103, 50);
        Box("hole", 50, 50, 4);
        Box("away", 200, 50);
        Assert.Equal("sofa edge", Names(Colliders.On(room, ColliderSet.Placed)));
        Assert.Equal("room", Names(Colliders.At(ColliderSet.Placed, new Vector2(90, 90))));
        Assert.Equal("", Names(Colliders.At(ColliderSet.Placed, new Vector2(50, 55))));
    }
}
