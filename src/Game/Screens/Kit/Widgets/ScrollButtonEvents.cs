using Engine;
using Engine.Interface;

namespace UI.Store;

/// <summary>Tells a click on an arrow button from holding it.</summary>
public sealed class ScrollButtonEvents : Component, IPointerDown, IPointerUp
{
    public const float ClickThreshold = 0.33f;

    private bool _downInvoked;
    private float _elapsed;

    public event Action? OnClicked;

    /// <summary>The press has become too long for a click.</summary>
    public event Action? OnDown;

    /// <summary>Follows every <see cref="OnDown"/>.</summary>
    public event Action? OnUp;

    public bool IsDown { get; private set; }

    public void PointerPressed(PointerEvent pointer)
    {
        IsDown = CanvasGroup.AllowsInput(Transform);
        _elapsed = 0;
    }

    public void PointerReleased(PointerEvent pointer) => Release();

    protected override void OnWake() => Owner.Get<Button>()!.Clicked += HandleClicked;

    protected override void OnDisabled() => Release();

    protected override void OnFrame()
    {
        // The click arrives in the frame of the release, before this runs.
        _elapsed = IsDown ? _elapsed + Clock.UnscaledDelta : 0;
        if (_elapsed <= ClickThreshold || _downInvoked)
            return;
        _downInvoked = true;
        OnDown?.Invoke();
    }

    private void Release()
    {
        if (_downInvoked)
            OnUp?.Invoke();
        IsDown = _downInvoked = false;
    }

    private void HandleClicked()
    {
        if (_elapsed <= ClickThreshold)
            OnClicked?.Invoke();
    }
}
