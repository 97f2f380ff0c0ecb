using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>A bar that its tab pulls in and out at the left edge.</summary>
public sealed class ToolBar : Component
{
    private const float timeToMove = 0.75f, Way = 75;

    private Vector2 outBarPosition;
    private float _moved = -1;
    private bool isIn;

    /// <summary>A child of the bar. It shows an arrow that points left.</summary>
    public Button Tab { get; init; } = null!;

    public void barChange()
    {
        if (_moved >= 0)
            return;
        Tab.Interactable = false;
        Tab.Face().Contents.Rotated(isIn ? 0 : 180);
        _moved = 0;
    }

    protected override void OnStart()
    {
        Tab.Clicked += barChange;
        outBarPosition = this.Rect().AnchoredPosition;
    }

    protected override void OnFrame()
    {
        if (_moved < 0)
            return;
        _moved += Clock.Delta;
        float share = MathF.Min(_moved / timeToMove, 1), inward = isIn ? 1 - share : share;
        this.Rect().AnchoredPosition = outBarPosition - new Vector2(Way * inward, 0);
        if (share < 1)
            return;
        _moved = -1;
        isIn = !isIn;
        Tab.Interactable = true;
    }
}
