using ContentBuilder.Building;
using ContentBuilder.Scenes;
using ContentBuilder.Scenes.Painting;

namespace Content.Tests.Art;

public class BuildingSiteTests
{
    [Fact]
    public void Rooms_of_the_resort_have_two_high_walls_while_they_are_built()
    {
        var content = new ContentFolder(Path.Combine(Repository.Root, "content"));
        var plan = new HousePlan(new SceneSource(content, "scenes/resort"), new RoomStyles(content));
        SceneRoom[] sites = [.. plan.Rooms.Where(static room => room.File is { Stage: "construction", Look: "site" })];
        Assert.NotEmpty(sites);
        Assert.All(sites, site => Assert.Equal(2, plan.Walls.Count(wall => wall.IsHigh && wall.Owners.Contains(site.Id))));
    }
}
