using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Scales and fades in a window outside the screen stack whenever it is enabled.</summary>
public sealed class Appearing : Component
{
    private const float Seconds = 0.3f;

    private CanvasGroup _group = null!;
    private float _passed;

    protected override void OnWake() => _group = Owner.GetOrAdd<CanvasGroup>();

    protected override void OnEnabled()
    {
        _passed = 0;
        Kit.Sound("Window Open");
        Show();
    }

    protected override void OnFrame()
    {
        if (_passed >= Seconds)
            return;
        _passed += Clock.UnscaledDelta;
        Show();
    }

    private void Show()
    {
        float share = MathF.Min(1, _passed / Seconds), size = 0.92f + 0.08f * Utils.Spring01(share);
        _group.Alpha = share;
        Transform.LocalScale = new Vector3(size, size, 1);
    }
}
