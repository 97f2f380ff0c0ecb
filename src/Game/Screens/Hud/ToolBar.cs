using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>A bar that a tab pulls in and out at the left edge.</summary>
public sealed class ToolBar : Component
{
    private const float timeToMove = 0.75f, Way = 75;

    private Vector3 outTabPosition, outBarPosition, inTabPosition, inBarPosition;
    private float _moved = -1;
    private bool isIn;

    public RectTransform toolBar { get; set; } = null!;

    public RectTransform tab { get; set; } = null!;

    public Image? tabImage { get; set; }

    /// <summary>What the tab shows while a press would pull the bar in, or out.</summary>
    public Sprite? backIn { get; set; }

    public Sprite? backOut { get; set; }

    public Button Button { get; set; } = null!;

    public void barChange()
    {
        if (_moved >= 0)
            return;
        Button.Interactable = false;
        tabImage?.Sprite = isIn ? backIn : backOut;
        _moved = 0;
    }

    protected override void OnStart()
    {
        Button.Clicked += barChange;
        outTabPosition = tab.Position;
        outBarPosition = toolBar.Position;
        inTabPosition = outTabPosition - new Vector3(Way, 0, 0);
        inBarPosition = outBarPosition - new Vector3(Way, 0, 0);
    }

    protected override void OnFrame()
    {
        if (_moved < 0)
            return;
        _moved += Clock.Delta;
        float share = MathF.Min(_moved / timeToMove, 1), inward = isIn ? 1 - share : share;
        tab.Position = Vector3.Lerp(outTabPosition, inTabPosition, inward);
        toolBar.Position = Vector3.Lerp(outBarPosition, inBarPosition, inward);
        if (share < 1)
            return;
        _moved = -1;
        isIn = !isIn;
        Button.Interactable = true;
    }
}
