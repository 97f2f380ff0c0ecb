using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>A text field's visuals: it glows while being edited and shakes when input is rejected.</summary>
public sealed class TextBox : Component
{
    private const double ShakeSeconds = 0.45;

    private InputField _field = null!;
    private double _refusedAt = -1;
    private Vector2 _place;
    private int _letters;

    internal Panel Sheet = null!;
    internal Block Refusal = null!;

    /// <summary>Shakes to show that the input was rejected.</summary>
    public void Refuse()
    {
        if (_refusedAt < 0)
            _place = this.Rect().AnchoredPosition;
        _refusedAt = Clock.UnscaledNow;
        Kit.Sound("Denied");
    }

    protected override void OnWake() => _field = Owner.Get<InputField>()!;

    protected override void OnEnabled() => _letters = _field.Text.Length;

    protected override void OnFrame()
    {
        Sheet.Surface = Surfaces.Field(_field.IsWriting);
        if (_field.IsWriting && _field.Text.Length > _letters)
            Kit.Sound("KeyTap");
        _letters = _field.Text.Length;
        if (_refusedAt < 0)
            return;
        double passed = Clock.UnscaledNow - _refusedAt;
        bool isOver = passed >= ShakeSeconds;
        float away = isOver ? 0 : MathF.Sin((float)(passed / ShakeSeconds * 3 * Math.Tau)) * 8 * (float)(1 - passed / ShakeSeconds);
        this.Rect().AnchoredPosition = _place + new Vector2(away, 0);
        Refusal.Colour = Theme.Coral.WithAlpha(isOver ? 0 : 0.22f);
        if (isOver)
            _refusedAt = -1;
    }
}
