using Engine;

/// <summary>Keeps a scene depth-sorted while it is shown.</summary>
public sealed class DepthSorter : Component
{
    protected override void OnLateFrame() => DepthOrder.Arrange();
}
