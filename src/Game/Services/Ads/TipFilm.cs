/*
 * Shows a tip with a progress bar and tells its caller whether the player stayed to the end.
 * SetData fills the labels that Layout has made and stores the callback; OnFrame then counts the
 * time. Finishing and closing early both fetch the callback through TakeCallback, so only the
 * first of them reports.
 */
using Engine;
using Engine.Interface;
using Engine.Text;
using Screens;

/// <summary>A tip that stays for five seconds and then closes itself.</summary>
public sealed class TipFilm : AbstractScreen
{
    private const float Seconds = 5;

    private Label _title = null!, _tip = null!, _promise = null!;
    private ProgressBar _progress = null!;
    private Action<bool>? _ended;
    private float _played;

    /// <param name="ended">Called once, with whether the film was watched to its end.</param>
    public void SetData(bool isRewarded, Action<bool> ended)
    {
        _ended = ended;
        _title.Text = Utils.Localize(isRewarded ? "uiAdTitle" : "uiAdInterlude");
        _tip.Text = Utils.Localize($"eRandomTip{Enumerable.Range(1, GameSettings.tipsCount).ToList().GetRandom()}");
        _promise.Owner.SetActive(isRewarded);
        // Closing before the end reports false. After a full run the callback is already taken,
        // and this does nothing.
        OnClosed += () => TakeCallback()?.Invoke(false);
    }

    protected override void OnFrame()
    {
        // Time stops counting once closing has begun, so a film closed at 4.9 seconds can't still
        // end as watched.
        if (IsClosing || _ended is null)
            return;
        _played += Clock.UnscaledDelta;
        // A fraction despite its name: 2.5 of 5 seconds gives 0.5.
        _progress.percent = _played / Seconds;
        if (_played < Seconds)
            return;
        // Taken before closing, or the OnClosed handler would report the film as not watched.
        Action<bool>? ended = TakeCallback();
        CloseImmediately();
        ended?.Invoke(true);
    }

    protected override void Layout()
    {
        dimness = 0.8f;
        _tip = Kit.Paragraph("", 25, Theme.White, TextAlign.Centre);
        _tip.VerticalAlign = 0.5f;
        this.With(Popup(
            Kit.Window(Accent.Event, 74,
                (_title = Kit.Title("", 28)).Top(44, 14, 30, 30),
                Kit.Tray(Theme.Night, 20,
                    Kit.Picture("full-cat").Pin(0, 0.5f, 26, 0, 160, 140),
                    _tip.Fill(200, 16, 30, 16)).Fill(30, 100, 30, 104),
                (_progress = Kit.Bar(Theme.Mustard)).Bottom(14, 72, 40, 40),
                (_promise = Kit.Text("uiAdText", 18, Theme.Soft, TextAlign.Centre)).Bottom(28, 28, 30, 30)).At(280, 130, 720, 460),
            Kit.Close(Close).At(975, 114, 42, 42)));
    }

    private Action<bool>? TakeCallback()
    {
        Action<bool>? ended = _ended;
        _ended = null;
        return ended;
    }
}
