using ContentBuilder.Building;
using ContentBuilder.Scenes;

namespace Content.Tests.Art;

public class FlowerBedTests
{
    /// <summary>In units of the world. The pictures show a bed of this length, whatever its outline says.</summary>
    private const float PictureLength = 208;

    [Theory]
    [InlineData("scenes/house")]
    [InlineData("scenes/resort")]
    public void Flower_beds_are_as_long_as_their_pictures(string scene)
    {
        var source = new SceneSource(new ContentFolder(Path.Combine(Repository.Root, "content")), scene);
        float[][][] beds = [.. source.Rooms.SelectMany(static room => room.File.Beds)];
        Assert.NotEmpty(beds);
        Assert.All(beds, static bed => Assert.Equal(PictureLength, bed[1][0] - bed[0][0]));
    }
}
