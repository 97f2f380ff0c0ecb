using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Lets the player drag a tool onto somebody, instead of clicking both.</summary>
internal sealed class ToolDrag : Component, IDragBegin, IDrag, IDragEnd
{
    private Vector3 _home;
    private bool _isHeld;

    public required ClickableItem Tool { get; init; }

    private Transform Icon => Tool.item!.Transform;

    public void DragBegan(PointerEvent pointer)
    {
        (_home, _isHeld) = (Icon.LocalPosition, true);
        if (InventoryBar.SelectedClickable != Tool)
            Tool.OnPointerClick();
    }

    public void Dragged(PointerEvent pointer)
    {
        if (_isHeld)
            Icon.Position = new Vector3(pointer.On(Icon), Icon.Position.Z);
    }

    public void DragEnded(PointerEvent pointer)
    {
        PutBack();
        if (InventoryBar.SelectedClickable != Tool)
            return;
        // A click may slip a little.
        if (pointer.Target?.Transform.IsBelow(Transform) == true)
        {
            Tool.IgnoreClick();
            return;
        }

        if (pointer.Target is null)
            GameController.GetInputController().Ref()?.Tap(pointer.Position);
        InventoryBar.SelectedClickable = null;
    }

    protected override void OnDisabled() => PutBack();

    private void PutBack()
    {
        if (_isHeld)
            Icon.LocalPosition = _home;
        _isHeld = false;
    }
}
