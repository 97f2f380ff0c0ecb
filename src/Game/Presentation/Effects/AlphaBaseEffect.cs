/*
 * Fades a sprite by adding adjustAlphaBy on each tick of FloatingEffect, which stops it once
 * Advance returns false.
 */
using Engine;

/// <summary>A sprite that fades in or out.</summary>
public sealed class AlphaBaseEffect : FloatingEffect
{
    public float startingAlpha = 1, endingAlpha;

    /// <summary>Alpha change per tick.</summary>
    public float adjustAlphaBy = -0.1f;

    protected override void Begin() => SetAlpha(startingAlpha);

    protected override bool Advance()
    {
        float alpha = spriteRenderer!.Colour.A + adjustAlphaBy;
        // The sign of the fade decides which side counts as past the end; the overshoot is then
        // replaced by exactly endingAlpha.
        bool isDone = startingAlpha > endingAlpha ? alpha < endingAlpha : startingAlpha < endingAlpha && alpha > endingAlpha;
        SetAlpha(isDone ? endingAlpha : alpha);
        return !isDone;
    }

    private void SetAlpha(float alpha)
    {
        if (spriteRenderer.Ref() is { } renderer)
            renderer.Colour = Colour.White.WithAlpha(alpha);
    }
}
