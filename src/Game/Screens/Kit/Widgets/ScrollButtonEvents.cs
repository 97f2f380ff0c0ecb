using Engine;
using Engine.Interface;

namespace UI.Store;

/// <summary>Tells a click on an arrow button from holding it.</summary>
public sealed class ScrollButtonEvents : Component, IPointerDown, IPointerUp
{
    public const float ClickThreshold = 0.33f;

    private bool _isDown;
    private float _elapsed;

    public event Action? OnClicked;

    public bool IsHeld => _isDown && _elapsed > ClickThreshold;

    public void PointerPressed(PointerEvent pointer)
    {
        _isDown = CanvasGroup.AllowsInput(Transform);
        _elapsed = 0;
    }

    public void PointerReleased(PointerEvent pointer) => _isDown = false;

    protected override void OnWake() => Owner.Get<Button>()!.Clicked += HandleClicked;

    protected override void OnEnabled() => _isDown = false;

    // The click arrives in the frame of the release, before this runs.
    protected override void OnFrame() => _elapsed = _isDown ? _elapsed + Clock.UnscaledDelta : 0;

    private void HandleClicked()
    {
        if (_elapsed <= ClickThreshold)
            OnClicked?.Invoke();
    }
}
