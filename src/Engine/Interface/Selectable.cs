namespace Engine.Interface;

public enum WidgetState { Rest, Hover, Focus, Pressed, Off }

/// <summary>Something that can be pressed, and reached with the Tab key.</summary>
public abstract class Selectable : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    private bool _interactable = true, _isHovered, _isPressed;
    private WidgetState _state;

    /// <summary>Raised with the new state: its look follows.</summary>
    public event Action<WidgetState>? StateChanged;

    /// <summary>Raised when the player uses it, before it acts. What the press does can be replaced; this stays.</summary>
    public event Action? Used;

    /// <summary>Off, it looks off and answers nothing.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            RefreshState();
        }
    }

    /// <summary>Whether it may be used now: groups above can forbid it without changing its look.</summary>
    public bool CanBeUsed => _interactable && IsActiveAndEnabled && CanvasGroup.AllowsInput(Transform);

    public bool HasFocus => Focus.Current == this;

    public WidgetState State => _state;

    /// <summary>Whether Tab stops here.</summary>
    public bool TakesFocus { get; set; } = true;

    /// <summary>Does what Enter does on the focused thing.</summary>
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

    /// <summary>Told when the focus came or went.</summary>
    protected internal virtual void OnFocus(bool hasFocus) => RefreshState();

    /// <summary>Keys of this frame, while it has the focus.</summary>
    protected internal virtual void OnKeys()
    {
    }

    protected void OnUsed() => Used?.Invoke();

    protected internal void RefreshState()
    {
        WidgetState state = !_interactable ? WidgetState.Off
            : _isPressed ? WidgetState.Pressed
            : HasFocus && Focus.IsShown ? WidgetState.Focus
            : _isHovered ? WidgetState.Hover
            : WidgetState.Rest;
        if (state == _state)
            return;
        _state = state;
        StateChanged?.Invoke(state);
    }
}
