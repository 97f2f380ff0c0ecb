/*
 * The clock alone picks the frame: with 3 frames at 4 per second, 1.5 seconds give 6 % 3, frame 0.
 */
using Engine;
using Engine.Drawing;

/// <summary>A looping frame animation for scenery.</summary>
internal sealed class SceneryFlipbook : Component
{
    public Sprite?[] Frames = [];
    public float FramesPerSecond;

    protected override void OnFrame() => Owner.Get<SpriteRenderer>()!.Sprite = Frames[(int)(Clock.Now * FramesPerSecond) % Frames.Length];
}
