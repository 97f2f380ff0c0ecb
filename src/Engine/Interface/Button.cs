namespace Engine.Interface;

public sealed class Button : Selectable, IPointerClick
{
    /// <summary>What a press does. Handlers can be added, taken away, or all replaced.</summary>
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
