using Engine;
using Engine.Interface;

/// <summary>Shows one tip after the other, each once.</summary>
public sealed class TipsDisplay : Component
{
    private const double Pause = 5;

    private readonly List<int> shownTips = [];
    private List<int> tips = [];
    private double lastTipShown = double.NegativeInfinity;

    public Label text { get; set; } = null!;

    protected override void OnWake()
    {
        if (DataStorage.Loaded)
            Fill();
        else
            EventManager.Load.DefinitionLoaded += Fill;
    }

    protected override void OnRemoved() => EventManager.Load.DefinitionLoaded -= Fill;

    protected override void OnEnabled()
    {
        shownTips.Clear();
        ShowNext();
    }

    protected override void OnFrame()
    {
        if (Clock.SinceStart - lastTipShown >= Pause)
            ShowNext();
    }

    private void Fill()
    {
        EventManager.Load.DefinitionLoaded -= Fill;
        tips = [.. Enumerable.Range(1, GameSettings.tipsCount)];
    }

    private void ShowNext()
    {
        if (shownTips.Count >= tips.Count)
            return;
        int tip = tips.GetRandomNot(shownTips);
        shownTips.Add(tip);
        lastTipShown = Clock.SinceStart;
        text.Text = Utils.Localize($"eRandomTip{tip}");
    }
}
