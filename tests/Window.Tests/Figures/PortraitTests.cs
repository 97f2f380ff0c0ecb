using Engine;
using Engine.Drawing;
using Hearthvale.Character;
using Window.Tests.Screens;

namespace Window.Tests.Figures;

public sealed class PortraitTests : ScreenWindow
{
    public PortraitTests() => Open();

    private static void Open() => new SceneObject("Portraits").Add<StaticAvatarManager>();

    private static string FileOf(string key) => Path.Combine(DataFolders.Data, "PeepTextures", key + ".png");

    private void TickUntil(Func<bool> condition)
    {
        for (int i = 0; i < 400 && !condition(); i++)
        {
            Tick();
            Thread.Sleep(5);
        }

        Assert.True(condition());
    }

    [Fact]
    public void Portrait_is_taken_once_and_comes_from_its_file_ever_after()
    {
        var updated = new List<string>();
        StaticAvatarManager.OnTextureUpdated += updated.Add;
        (string key, Sprite? picture) = StaticAvatarManager.CreatePeepTexture(3, 3, 0.4f, 0, VillagerGender.female, guid: null);
        Assert.Equal((128, 256), (picture!.Info.Width, picture.Info.Height));
        TickUntil(() => updated.Contains(key));

        World.DestroyNow(World.Find<StaticAvatarManager>()!.Owner);
        Open();
        Assert.Equal(
            (128, 256),
            StaticAvatarManager.GetPeepTextureByGuid(key) is { } again ? (again.Info.Width, again.Info.Height) : default);

        File.WriteAllText(FileOf("damaged"), "no picture");
        Assert.Null(StaticAvatarManager.GetPeepTextureByGuid("damaged"));
    }

    [Fact]
    public void Portrait_is_seen_until_the_next_one_is_taken()
    {
        (string key, Sprite? picture) = Take(guid: null);
        TickUntil(() => picture!.MeasureEmptyFoot() > 0);
        Assert.True(Take(key).Picture!.MeasureEmptyFoot() > 0);

        static (string Key, Sprite? Picture) Take(string? guid) =>
            StaticAvatarManager.CreatePeepTexture(3, 3, 0.4f, 0, VillagerGender.female, guid);
    }

    [Fact]
    public void Key_never_leads_out_of_the_folder()
    {
        (string key, _) = StaticAvatarManager.CreatePeepTexture(3, 3, 0.4f, 0, VillagerGender.male, "../../elsewhere");
        TickUntil(() => File.Exists(FileOf(key)));
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(DataFolders.Data)!, "*.png", SearchOption.AllDirectories));
    }

    // A figure of 1 x 4 fits by its height, one of 2 x 2 by its width; both get a margin.
    [Theory]
    [InlineData(1, 4, 2.1f)]
    [InlineData(2, 2, 2.1f)]
    public void Camera_fits_the_whole_figure(float width, float height, float size)
    {
        var somebody = new SceneObject("somebody");
        CharacterFigures.AddPeep(somebody.Transform, VillagerGender.male);
        CapturePeepToTexture camera = somebody.GetInChildren<CapturePeepToTexture>()!;
        Assert.Equal(size, camera.BoundsToOrthoSize(Bounds.FromRect(new Rect(0, 0, width, height)), 0.5f).Size, 0.001);
    }
}
