using Engine;
using Engine.Drawing;

/// <summary>Keeps the renderer on the same object in a sorting layer and order that may change while it shows.</summary>
public sealed class SetRenderQueue : Component
{
    public string sortingLayer = "Default";
    public int sortingOrder;

    private Renderer? myRenderer;

    protected override void OnStart() => myRenderer = Owner.Get<Renderer>();

    protected override void OnFrame()
    {
        if (myRenderer is null)
            return;
        myRenderer.SortingLayer = SortingLayers.Find(sortingLayer);
        myRenderer.SortingOrder = sortingOrder;
    }
}
