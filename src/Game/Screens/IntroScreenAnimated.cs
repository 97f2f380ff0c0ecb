using Screens;

/// <summary>What a new family sees before it moves in.</summary>
public partial class IntroScreenAnimated : AbstractScreen
{
    private Action? _introClosed;

    public void SetData(Action onClosed) => _introClosed = onClosed;

    public override void Close()
    {
        base.Close();
        _introClosed?.Invoke();
    }
}
