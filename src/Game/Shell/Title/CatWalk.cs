using Engine;
using Engine.Interface;

/// <summary>Lets a picture trot while it moves along, and sit still when it doesn't.</summary>
internal sealed class CatWalk : Component
{
    private const float StepLength = 26, Hop = 5, Sway = 3;

    private float _from;

    /// <summary>What is lifted and tilted; the object itself is moved by others.</summary>
    public RectTransform Body { get; set; } = null!;

    protected override void OnLateFrame()
    {
        float at = ((RectTransform)Transform).AnchoredPosition.X;
        // It jumps on with both eyes on the end of the bar.
        float phase = at == _from ? 0 : MathF.Sin(at / StepLength * MathF.PI);
        _from = at;
        Body.AnchoredPosition = Body.AnchoredPosition with { Y = MathF.Abs(phase) * Hop };
        Body.LocalAngles = new(0, 0, phase * Sway);
    }
}
