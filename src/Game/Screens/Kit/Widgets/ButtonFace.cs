using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>Shows a button's state: its background, pressed depth and disabled look.</summary>
public sealed class ButtonFace : Component, ILayoutFitter
{
    /// <summary>Smaller captions need more contrast.</summary>
    private const float LargeText = 23;

    private static readonly Colour s_off = Colour.Parse("#94847E");

    private Colour _colour = Theme.Teal;
    private Selectable? _button;

    /// <summary>The button's contents, which move with the face.</summary>
    public RectTransform Contents { get; set; } = null!;

    /// <summary>The caption, if there is one.</summary>
    public Label? Caption { get; set; }

    public Image? Icon { get; set; }

    /// <summary>The number after a coin, on buttons that cost something.</summary>
    public Label? Price { get; set; }

    /// <summary>Caption size; 0 derives it from the button's height.</summary>
    public float TextSize { get; set; }

    /// <summary>0 derives it from the button's height.</summary>
    public float Radius { get; set; }

    /// <summary>Size of the icon as a share of the button's height.</summary>
    public float IconShare { get; set; } = 0.72f;

    public Colour Colour
    {
        get => _colour;
        set
        {
            _colour = value;
            Show();
        }
    }

    public string Text
    {
        get => Caption?.Text ?? "";
        set
        {
            if (Caption is not null)
                Caption.Text = value;
        }
    }

    public void SetIcon(Sprite? sprite)
    {
        if (Icon is null)
            return;
        Icon.Sprite = sprite;
        Icon.Owner.SetActive(sprite is not null);
    }

    /// <param name="currency">One of the codes in <see cref="Currency"/>.</param>
    public void ShowPrice(int amount, string currency = Currency.Coins) =>
        ShowPrice(NumberFormatting.FormatNumberWithSuffix(amount, shorten: true), currency);

    public void ShowPrice(string price, string currency = Currency.Coins)
    {
        if (Price is null)
            return;
        Price.Text = price;
        SetIcon(Kit.FindPicture("currency-" + currency));
    }

    public void Fit(RectTransform rect)
    {
        float height = rect.Height;
        float size = TextSize > 0 ? MathF.Max(TextSize, Kit.SmallestText) : height >= 54 ? 23 : height >= 44 ? 20 : 17;
        if (Caption is not null)
            Caption.FontSize = size;
        if (Price is not null)
            Price.FontSize = size;
        Icon?.PreferredSize(height * IconShare, height * IconShare);
        Show();
    }

    protected override void OnWake()
    {
        _button = Owner.Get<Selectable>();
        if (_button is not null)
            _button.StateChanged += _ => Show();
    }

    protected override void OnEnabled()
    {
        ((RectTransform)Transform).MarkLayout();
        Show();
    }

    private void Show()
    {
        if (!HasFace(out Panel? panel))
            return;
        WidgetState state = _button.Ref()?.State ?? WidgetState.Rest;
        float height = ((RectTransform)Transform).Height;
        Colour face = (Caption ?? Price)?.FontSize < LargeText ? Theme.BehindSmallText(_colour) : _colour;
        panel.Surface = Surfaces.Button(face, Radius > 0 ? Radius : MathF.Min(18, height * 0.36f), state);
        panel.Lip = Surfaces.ButtonLip;
        Contents.AnchoredPosition = new Vector2(0, -Surfaces.Sink(state));
        Colour text = state == WidgetState.Off ? s_off : Theme.TextOn(_colour);
        if (Caption is not null)
            Caption.Colour = text;
        if (Price is not null)
            Price.Colour = text;
        if (Icon is not null)
            Icon.Colour = Colour.White.WithAlpha(state == WidgetState.Off ? 0.45f : 1);
    }

    private bool HasFace([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out Panel? panel)
    {
        panel = null;
        return Contents is not null && Owner.TryGet(out panel);
    }
}
