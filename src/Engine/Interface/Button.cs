namespace Engine.Interface;

public sealed class Button : Selectable, IPointerClick
{
    /// <summary>Invoked on a click. Handlers can be added, removed or all replaced.</summary>
    public Action? Clicked { get; set; }

    public void PointerClicked(PointerEvent pointer) => Submit();

    public override void Submit()
    {
        if (!CanBeUsed)
            return;
        OnUsed();
        Clicked?.Invoke();
    }
}
