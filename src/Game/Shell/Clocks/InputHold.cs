/// <summary>An idempotent input lock: it counts once, however often it is set.</summary>
public sealed class InputHold
{
    private bool _isHeld;

    public void Set(bool isHeld)
    {
        if (isHeld == _isHeld)
            return;
        _isHeld = isHeld;
        if (isHeld)
            GameSystem.InputLock();
        else
            GameSystem.InputUnlock();
    }
}
