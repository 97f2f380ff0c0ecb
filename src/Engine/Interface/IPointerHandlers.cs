namespace Engine.Interface;

/// <summary>The pointer comes onto the object or something below it.</summary>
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

/// <summary>Told to who was pressed, wherever the pointer is let go.</summary>
public interface IPointerUp
{
    void PointerReleased(PointerEvent pointer);
}

/// <summary>Pressed and let go on the same object, without dragging it.</summary>
public interface IPointerClick
{
    void PointerClicked(PointerEvent pointer);
}

public interface IDragBegin
{
    void DragBegan(PointerEvent pointer);
}

/// <summary>Needed to be dragged at all.</summary>
public interface IDrag
{
    void Dragged(PointerEvent pointer);
}

public interface IDragEnd
{
    void DragEnded(PointerEvent pointer);
}

/// <summary>Something was dragged here and let go.</summary>
public interface IDrop
{
    void Dropped(PointerEvent pointer);
}

public interface IScroll
{
    void Scrolled(PointerEvent pointer);
}
