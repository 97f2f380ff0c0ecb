public sealed partial class GameSystem
{
    private int m_inputBlockRequest;

    /// <summary>Swallows touches until there were as many <see cref="InputUnlock"/>s.</summary>
    public static void InputLock()
    {
        if (s_instance != null)
            s_instance!.SetInputLocks(s_instance.m_inputBlockRequest + 1);
    }

    public static void InputUnlock()
    {
        if (s_instance != null)
            s_instance!.SetInputLocks(s_instance.m_inputBlockRequest - 1);
    }

    /// <summary>Takes all locks back, whoever holds them.</summary>
    public static void FullInputUnlock()
    {
        if (s_instance != null)
            s_instance!.SetInputLocks(0);
    }

    public static bool IsInputLocked() => s_instance != null && s_instance!.m_inputBlockRequest > 0;

    private void SetInputLocks(int count)
    {
        m_inputBlockRequest = Math.Max(count, 0);
        inputBlocker.SetActive(m_inputBlockRequest > 0);
    }
}
