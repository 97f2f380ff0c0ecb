/// <summary>The player's to-do lists.</summary>
public static class TodoManager
{
    /// <summary>Counts the household's furniture anew.</summary>
    public static void HandleFurnitureChanged()
    {
    }

    public static void MaidTracking()
    {
    }

    public static void GardenerTracking()
    {
    }
}
