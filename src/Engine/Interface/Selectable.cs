namespace Engine.Interface;

public enum WidgetState { Rest, Hover, Pressed, Off }

/// <summary>Something that can be pressed.</summary>
public abstract class Selectable : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    private bool _interactable = true, _isHovered, _isPressed;
    private WidgetState _state;

    /// <summary>Raised with the new state, so that the appearance can follow.</summary>
    public event Action<WidgetState>? StateChanged;

    /// <summary>
    /// Raised when the player activates it, before its action runs. Unlike the action's handlers, these can't be replaced.
    /// </summary>
    public event Action? Used;

    /// <summary>When false, it looks disabled and ignores input.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            RefreshState();
        }
    }

    /// <summary>Whether it accepts input now. Ancestor groups can block input without changing its appearance.</summary>
    public bool CanBeUsed => _interactable && IsActiveAndEnabled && CanvasGroup.AllowsInput(Transform);

    public bool HasFocus => Focus.Current == this;

    public WidgetState State => _state;

    /// <summary>Activates the widget, as Enter does when it has the focus.</summary>
    public virtual void Submit()
    {
    }

    public virtual void PointerEntered(PointerEvent pointer)
    {
        _isHovered = true;
        RefreshState();
    }

    public virtual void PointerLeft(PointerEvent pointer)
    {
        _isHovered = false;
        RefreshState();
    }

    public virtual void PointerPressed(PointerEvent pointer)
    {
        _isPressed = CanBeUsed;
        RefreshState();
    }

    public virtual void PointerReleased(PointerEvent pointer)
    {
        _isPressed = false;
        RefreshState();
    }

    protected internal override void OnEnabled() => RefreshState();

    protected internal override void OnDisabled()
    {
        _isHovered = _isPressed = false;
        if (HasFocus)
            Focus.Current = null;
    }

    /// <summary>Called when it gains or loses the focus.</summary>
    protected internal virtual void OnFocus(bool hasFocus)
    {
    }

    /// <summary>Handles this frame's key input while it has the focus.</summary>
    protected internal virtual void OnKeys()
    {
    }

    protected void OnUsed() => Used?.Invoke();

    private void RefreshState()
    {
        WidgetState state = !_interactable ? WidgetState.Off
            : _isPressed ? WidgetState.Pressed
            : _isHovered ? WidgetState.Hover
            : WidgetState.Rest;
        if (state == _state)
            return;
        _state = state;
        StateChanged?.Invoke(state);
    }
}
