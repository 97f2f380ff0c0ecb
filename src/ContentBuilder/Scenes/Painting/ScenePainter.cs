extern alias Game;

using System.Numerics;
using ContentBuilder.Art;
using ContentBuilder.Building;
using PictureDesign = Game::PictureDesign;

namespace ContentBuilder.Scenes.Painting;

/// <summary>Paints all the non-interactive scenery of a scene.</summary>
internal sealed class ScenePainter(BuildContext context, SceneSource scene, RoomStyles styles, FixtureCatalog fixtures)
{
    /// <summary>Order of the lowest floor that is raised above the lawn.</summary>
    private const int FirstFloor = 10;

    private readonly ScenePictureCatalog _pictures = new(context, scene.Name, scene.Landscape);

    public IReadOnlyList<PictureDesign> Paint()
    {
        var plan = new HousePlan(scene, styles);
        GroundPainter.Paint(context, scene, _pictures);
        new LandPainter(context.Content, scene, scene.Landscape, plan, styles, _pictures).Paint();
        int aboveFloors = new FloorPainter(plan, styles, _pictures).Paint(FirstFloor);
        new WallPainter(plan, styles, _pictures, aboveFloors).Paint();
        foreach (SceneRoom room in scene.Rooms)
            foreach (FixtureFile fixture in room.File.Fixtures.Where(fixture => fixture.Look is not ""))
                Chairs(plan.Ground, room, fixture);
        return _pictures.Finish();
    }

    private void Chairs(GroundPlane ground, SceneRoom room, FixtureFile fixture)
    {
        PieceFile thing = fixtures.Read(fixture.Look ?? fixture.Id, room.FileName);
        for (int i = 0; i < fixture.Sit.Length && thing.Chair.Length > 0; i++)
        {
            string? colour = thing.ChairColours.Length > 0 ? thing.ChairColours[i % thing.ChairColours.Length] : null;
            float[] size = fixtures.Read(thing.Chair, room.FileName).Footprint;
            Vector2 corner = ground.ToWorld(ground.ToGround(HousePlan.Point(fixture.Sit[i])) - new Vector2(size[0], size[1]) / 2);
            _pictures.Add(new PictureDesign
            {
                Frames = [$"fixture_{fixtures.Use(thing.Chair, colour)}_SE"],
                At = corner - new Vector2(size[1], 0),
                Corner = new Vector2(size[1], 0),
                Size = new Vector2(size[0], size[1]),
                With = [room.Id],
            });
        }
    }
}
