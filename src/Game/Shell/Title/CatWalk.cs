using Engine;
using Engine.Interface;

/// <summary>Makes a sprite hop while it moves and rest when it doesn't.</summary>
internal sealed class CatWalk : Component
{
    private const float StepLength = 26, Hop = 5, Sway = 3;

    private float _from;

    /// <summary>The part that hops and tilts; other code moves the object itself.</summary>
    public RectTransform Body { get; set; } = null!;

    protected override void OnLateFrame()
    {
        float at = ((RectTransform)Transform).AnchoredPosition.X;
        // The hop's phase follows the position, and resets while the cat isn't moving.
        float phase = at == _from ? 0 : MathF.Sin(at / StepLength * MathF.PI);
        _from = at;
        Body.AnchoredPosition = Body.AnchoredPosition with { Y = MathF.Abs(phase) * Hop };
        Body.LocalAngles = new(0, 0, phase * Sway);
    }
}
