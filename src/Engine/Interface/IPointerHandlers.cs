namespace Engine.Interface;

/// <summary>The pointer enters the object or one of its descendants.</summary>
public interface IPointerEnter
{
    void PointerEntered(PointerEvent pointer);
}

public interface IPointerExit
{
    void PointerLeft(PointerEvent pointer);
}

public interface IPointerDown
{
    void PointerPressed(PointerEvent pointer);
}

/// <summary>Sent to the pressed object, wherever the pointer is released.</summary>
public interface IPointerUp
{
    void PointerReleased(PointerEvent pointer);
}

/// <summary>Pressed and released on the same object, without dragging it.</summary>
public interface IPointerClick
{
    void PointerClicked(PointerEvent pointer);
}

public interface IDragBegin
{
    void DragBegan(PointerEvent pointer);
}

/// <summary>An object must implement this to be draggable.</summary>
public interface IDrag
{
    void Dragged(PointerEvent pointer);
}

public interface IDragEnd
{
    void DragEnded(PointerEvent pointer);
}

/// <summary>A dragged object was released over this one.</summary>
public interface IDrop
{
    void Dropped(PointerEvent pointer);
}

public interface IScroll
{
    void Scrolled(PointerEvent pointer);
}
