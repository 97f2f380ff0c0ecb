/// <summary>The player's to-do lists.</summary>
public static partial class TodoManager
{
    public static void MaidTracking()
    {
    }

    public static void GardenerTracking()
    {
    }
}
