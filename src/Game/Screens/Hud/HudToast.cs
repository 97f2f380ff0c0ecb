using Engine;
using Engine.Interface;
using Engine.Text;

/// <summary>A round button at the HUD's left edge, with a small label under it: mostly the time that is left.</summary>
public sealed class HudToast : Component
{
    private Button _button = null!;
    private Panel _label = null!;
    private Label _text = null!;
    private long _shownSeconds = -1;

    public Badge Badge { get; private set; } = null!;

    public static HudToast Create(string icon, Colour colour, string tooltip, Action clicked, Colour? badge = null)
    {
        HudToast toast = Kit.Make<HudToast>("Toast");
        return toast.With(
            (toast._button = Kit.Round(icon, colour, 29, clicked, 0.76f)).Tooltip(tooltip).Pin(0.5f, 1, 0, 0, 58, 58),
            (toast.Badge = Kit.Badge(colour: badge)).Pin(0.5f, 1, 24, 6, 24, 24).Hidden(),
            (toast._label = Kit.Paper(Theme.Paper, 10, 2, (toast._text = Kit.Text("", 14, align: TextAlign.Centre)).Fill()))
                .Pin(0.5f, 1, 0, -56, 72, 21).Hidden()).PreferredSize(100, 80);
    }

    public void ShowIcon(string icon) => _button.Face().SetIcon(Kit.FindPicture(icon));

    /// <param name="left">Null hides the time.</param>
    public void ShowTime(TimeSpan? left)
    {
        if (left is not { } time)
        {
            _label.Owner.SetActive(false);
        }
        else if (!_label.Owner.ActiveSelf || (long)time.TotalSeconds != _shownSeconds)
        {
            _shownSeconds = (long)time.TotalSeconds;
            ShowLabel(Utils.GetTimeLeftText(time));
        }
    }

    public void ShowLabel(string text)
    {
        _label.Owner.SetActive(true);
        _text.Text = text;
    }
}
