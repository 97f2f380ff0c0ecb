/*
 * Plays an array of sprites, one per tick of FloatingEffect: Begin picks the starting frame, and
 * Advance moves on, wraps round, holds the last frame or reports the end.
 */
using Engine;
using Engine.Drawing;

/// <summary>A short sprite animation.</summary>
public sealed class FloatingAnimControl : FloatingEffect
{
    public bool looping;

    /// <summary>The last frame stays until the animation is stopped.</summary>
    public bool staysAtEnd;

    /// <summary>Starts at a random frame.</summary>
    public bool randomFrame;

    public Sprite[] frames = [];
    public int currentFrame;

    public bool Done => currentFrame >= frames.Length;

    public float duration
    {
        get => framesPerSec * frames.Length;
        set => framesPerSec = value / frames.Length;
    }

    /// <summary>Authoring helper: sorts the frames by name.</summary>
    public void DoSort()
    {
        Array.Sort(frames, (a, b) => string.CompareOrdinal(a.Name, b.Name));
        Log.Info($"{Name}.frames have been sorted alphabetically.");
    }

    protected override void Begin()
    {
        currentFrame = randomFrame ? RandomController.GetInt(frames.Length, 0) : 0;
        ShowFrame();
    }

    protected override bool Advance()
    {
        // Comes before the looping test, so staysAtEnd wins if both are set. Returning true keeps
        // the effect playing, and therefore visible.
        if (staysAtEnd && currentFrame >= frames.Length - 1)
            return true;
        currentFrame++;
        // With three frames, the tick after frame 2 makes currentFrame 3: without looping the
        // effect ends there, with looping it goes back to 0.
        if (Done && !looping)
            return false;
        if (Done)
            currentFrame = 0;
        ShowFrame();
        return true;
    }

    private void ShowFrame()
    {
        if (spriteRenderer.Ref() is { } renderer && currentFrame < frames.Length)
            renderer.Sprite = frames[currentFrame];
    }
}
