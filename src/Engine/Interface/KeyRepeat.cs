namespace Engine.Interface;

/// <summary>Auto-repeat for held keys.</summary>
internal static class KeyRepeat
{
    private const double FirstRest = 0.4, Rest = 0.04;
    private static Key s_key;
    private static double s_next;

    public static bool Pressed(Key key)
    {
        if (Input.WentDown(key))
        {
            s_key = key;
            s_next = Clock.UnscaledNow + FirstRest;
            return true;
        }

        if (s_key != key || !Input.IsHeld(key) || Clock.UnscaledNow < s_next)
            return false;
        s_next = Clock.UnscaledNow + Rest;
        return true;
    }
}
