using Engine;
using Engine.Interface;

namespace UI.Store;

/// <summary>Counts down to an end time.</summary>
public sealed class StoreTimer : Component
{
    public Label Label { get; init; } = null!;

    /// <summary>A text key with "[value]" for the time left; empty shows the time alone.</summary>
    public string Text { get; set; } = "";

    public DateTime EndTime { get; set; }

    /// <summary>Whether the end time is on the live events' clock instead of the game's.</summary>
    public bool RealTime { get; set; }

    public bool Negative => TimeLeft < TimeSpan.Zero;

    private TimeSpan TimeLeft => EndTime - (RealTime ? HvEventSystem.EventDateTime() : GameSystem.GetGameDateTime());

    public string GetPrefixText() => Text.Length == 0 ? "[value]" : Utils.Localize(Text);

    protected override void OnFrame()
    {
        string time = Utils.GetTimeLeftText(Negative ? TimeSpan.Zero : TimeLeft);
        Label.Text = GetPrefixText().Replace("[value]", time, StringComparison.Ordinal);
    }
}
