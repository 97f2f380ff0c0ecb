using Engine;

/// <summary>The queue of the older menus.</summary>
public partial class MenuController : Component
{
    public static bool ShouldLockInput() => false;

    public static void ClearQueue()
    {
    }
}
