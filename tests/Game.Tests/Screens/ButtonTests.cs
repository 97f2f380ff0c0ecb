/*
 * Clicks just below the face of a button to check that its lip takes clicks and the space beyond
 * it doesn't.
 */
using System.Numerics;
using Engine;
using Engine.Interface;

namespace Game.Tests.Screens;

public sealed class ButtonTests : ScreenTest
{
    [Theory]
    [InlineData(3, true)] // on the lip below its face
    [InlineData(12, false)] // beside it
    public void A_button_hears_clicks_as_far_down_as_it_is_drawn(float belowFace, bool hears)
    {
        bool isClicked = false;
        Button button = World.Compose(() =>
        {
            Button made = Kit.Button("Go", Theme.Teal, () => isClicked = true).At(100, 100, 200, 60);
            Kit.Canvas("test").With(made);
            return made;
        });
        Tick();

        Rect face = ((RectTransform)button.Transform).WorldRect;
        // World coordinates grow upwards, so subtracting goes below the face. The root canvas
        // turns the place into screen coordinates, which the input events need.
        Vector2 place = Canvas.Root(button.Transform)!.ToScreen(new Vector2(face.Centre.X, face.Y - belowFace));
        Input.Push(InputEvent.Press(place));
        Input.Push(InputEvent.Release(place));
        Tick(0.1f);
        Assert.Equal(hears, isClicked);
    }
}
