using System.Collections;
using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>The amount that rises from where it was gained or spent.</summary>
public partial class FloatingCurrency : Component
{
    private const float Seconds = 2, Rise = 50;

    private string m_currency = "";
    private bool m_isSpending;
    private Label m_text = null!;

    /// <summary>In world units, or canvas units if the target is a UI object.</summary>
    private Vector2 _from;
    private bool _isInWorld;

    /// <param name="target">Where it starts; if null, nothing is shown.</param>
    public static void Show(string currency, int amount, bool spend, SceneObject? target)
    {
        if (target == null)
            return;
        World.Compose(() =>
        {
            Label text = Kit.Text("", 22, align: Engine.Text.TextAlign.Centre).Outlined().Named("FloatingCurrency").Middle(300, 30);
            string name = Utils.Localize($"{currency.ToUpperInvariant()}_{(amount <= 1 ? "Single" : "Multiple")}");
            text.Text = $"{(spend ? "-" : "+")}{Utils.NumberFormat(amount)} {name}";
            EffectLayer.Get(isOverInterface: true).With(text);
            FloatingCurrency floating = text.Owner.Add<FloatingCurrency>();
            floating.m_text = text;
            floating.m_currency = currency;
            floating.m_isSpending = spend;
            floating._isInWorld = Canvas.Root(target!.Transform) is null;
            floating._from = floating._isInWorld
                ? new Vector2(target.Transform.Position.X, target.Transform.Position.Y)
                : EffectLayer.PlaceOf(target);
            floating.Place(0);
        });
    }

    protected override void OnEnabled() => StartRoutine(Float());

    protected override void OnDisabled()
    {
        if (m_isSpending && !CurrencyDisplay.CanTriggerEventForCurrency(m_currency))
            EventManager.System.OnCurrencySpent(m_currency);
        m_isSpending = false;
        Destroy(Owner);
    }

    private IEnumerator Float()
    {
        for (double start = Clock.Now; Clock.Now - start < Seconds;)
        {
            Place((float)(Clock.Now - start) / Seconds);
            yield return null;
        }

        Owner.SetActive(false);
    }

    private void Place(float share)
    {
        Vector2 point = _from + new Vector2(0, Rise * share);
        m_text.Rect.AnchoredPosition = _isInWorld ? EffectLayer.PlaceOf(point) : point;
        m_text.Colour = Theme.White.WithAlpha(MathF.Min(1, (1 - share) * 4));
        m_text.OutlineColour = Theme.Ink.WithAlpha(m_text.Colour.A);
    }
}
