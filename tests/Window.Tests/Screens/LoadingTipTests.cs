using Engine;

namespace Window.Tests.Screens;

public sealed class LoadingTipTests : PlayedWindow
{
    [Fact]
    public void The_loading_screen_shows_a_tip()
    {
        HeadlessGame.AcceptTerms();
        Player.Game.Launch();
        Player.WaitUntil(() => World.Find<TipsDisplay>() is { text.Text.Length: > 0 } tips && Player.Sees(tips.text.Text));
        Photograph("loading");
    }
}
