using Engine;
using Engine.Drawing;

/// <summary>Passes each change of a sorting layer and order on to the renderer of the same object.</summary>
public sealed class SetRenderQueue : Component
{
    public string sortingLayer = "Default";
    public int sortingOrder;

    private Renderer? myRenderer;
    private string? lastLayer;
    private int lastOrder = int.MinValue;

    protected override void OnStart() => myRenderer = Owner.Get<Renderer>();

    protected override void OnFrame()
    {
        if (myRenderer is null)
            return;
        if (lastLayer != sortingLayer)
        {
            myRenderer.SortingLayer = SortingLayers.Find(sortingLayer);
            lastLayer = sortingLayer;
        }

        if (lastOrder != sortingOrder)
        {
            myRenderer.SortingOrder = sortingOrder;
            lastOrder = sortingOrder;
        }
    }
}
