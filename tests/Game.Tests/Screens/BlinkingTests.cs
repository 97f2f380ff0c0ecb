/*
 * Checks that a notice blinks at first and then stops, either by itself within 15 seconds or
 * within 0.1 seconds once the pointer has entered it. IsBlinking judges by the alpha of the
 * notice's CanvasGroup.
 */
using Engine;
using Engine.Interface;

namespace Game.Tests.Screens;

public sealed class BlinkingTests : ScreenTest
{
    [Theory]
    [InlineData(false, 15)] // after a while
    [InlineData(true, 0.1f)] // when the pointer has found it
    public void A_notice_stops_blinking(bool isFound, float seconds)
    {
        SceneObject notice = World.Compose(() =>
        {
            Panel made = Kit.Tray(Theme.Teal, 8).At(100, 100, 50, 50);
            made.Owner.Add<Blinking>();
            Kit.Canvas("test").With(made);
            return made.Owner;
        });
        Assert.True(IsBlinking());

        if (isFound)
            notice.Get<Blinking>()!.PointerEntered(new PointerEvent());
        Tick(seconds);
        Assert.False(IsBlinking());

        // Watches 45 frames, since a single one may show a blinking notice at full alpha.
        bool IsBlinking()
        {
            bool isPale = false;
            for (int frames = 0; frames < 45; frames++)
            {
                Tick();
                isPale |= notice.Get<CanvasGroup>()!.Alpha < 1;
            }

            return isPale;
        }
    }
}
