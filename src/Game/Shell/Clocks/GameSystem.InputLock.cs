public sealed partial class GameSystem
{
    private int m_inputBlockRequest;

    /// <summary>Blocks input until each call is matched by <see cref="InputUnlock"/>.</summary>
    public static void InputLock()
    {
        if (Instance != null)
            Instance.SetInputLocks(Instance.m_inputBlockRequest + 1);
    }

    public static void InputUnlock()
    {
        if (Instance != null)
            Instance!.SetInputLocks(Instance.m_inputBlockRequest - 1);
    }

    /// <summary>Releases all input locks, regardless of their owners.</summary>
    public static void FullInputUnlock()
    {
        if (Instance != null)
            Instance.SetInputLocks(0);
    }

    public static bool IsInputLocked() => Instance != null && Instance!.m_inputBlockRequest > 0;

    private void SetInputLocks(int count)
    {
        m_inputBlockRequest = Math.Max(count, 0);
        inputBlocker.SetActive(m_inputBlockRequest > 0);
    }
}
