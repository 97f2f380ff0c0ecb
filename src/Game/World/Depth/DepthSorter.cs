using Engine;

/// <summary>Keeps the depth of a scene in order while it is shown.</summary>
public sealed class DepthSorter : Component
{
    protected override void OnLateFrame() => DepthOrder.Arrange();
}
