using Engine;
using Engine.Drawing;
using Window.Tests.Screens;

namespace Window.Tests.Figures;

public sealed class FigureTests : ScreenWindow
{
    [Fact]
    public void Parade_of_all_ages_and_breeds_by_day_and_by_night()
    {
        new SceneObject("AssetLoader").Add<AssetLoader>();
        Hearthvale.Character.CharacterTemplates.Register();
        Camera.Main!.OrthographicSize = 360;
        Parade.Build();
        Tick(0.9f);
        Photograph("parade");
        Camera.Main.Atmosphere = new Atmosphere { Night = Colour.Parse("#7480C6") };
        Photograph("parade-night");
        Assert.Empty(Faults());
    }
}
