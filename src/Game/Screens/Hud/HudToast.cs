using Engine;
using Engine.Interface;
using Engine.Text;

/// <summary>A round button at the HUD's left edge for something that lasts a while, with the time left under it.</summary>
public sealed class HudToast : Component
{
    private Button _button = null!;
    private Panel _clock = null!;
    private Label _time = null!;
    private long _shownSeconds = -1;

    public Badge Badge { get; private set; } = null!;

    public static HudToast Create(string icon, Colour colour, string tooltip, Action clicked)
    {
        HudToast toast = Kit.Make<HudToast>("Toast");
        return toast.With(
            (toast._button = Kit.Round(icon, colour, 29, clicked, 0.76f)).Tooltip(tooltip).Pin(0.5f, 1, 0, 0, 58, 58),
            (toast.Badge = Kit.Badge()).Pin(0.5f, 1, 24, 6, 24, 24).Hidden(),
            (toast._clock = Kit.Paper(Theme.Paper, 10, 2, (toast._time = Kit.Text("", 14, align: TextAlign.Centre)).Fill()))
                .Pin(0.5f, 1, 0, -56, 72, 21).Hidden()).PreferredSize(100, 80);
    }

    public void ShowIcon(string icon) => _button.Face().SetIcon(Kit.FindPicture(icon));

    /// <param name="left">Null hides the time.</param>
    public void ShowTime(TimeSpan? left)
    {
        _clock.Owner.SetActive(left is not null);
        if (left is not { } time || (long)time.TotalSeconds == _shownSeconds)
            return;
        _shownSeconds = (long)time.TotalSeconds;
        _time.Text = Utils.GetTimeLeftText(time);
    }
}
