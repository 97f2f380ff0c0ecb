using Engine;
using Engine.Interface;

/// <summary>Shows the coin balance inside a window.</summary>
public sealed class CoinCounter : Component
{
    private int _shown = -1;

    public Label Label { get; init; } = null!;

    protected override void OnEnabled() => OnFrame();

    protected override void OnFrame()
    {
        if (_shown != Money.Balance)
            Label.ShowAmount(_shown = Money.Balance);
    }
}
