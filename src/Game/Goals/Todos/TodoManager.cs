/// <summary>The player's to-do lists.</summary>
public static class TodoManager
{
    /// <summary>Recounts the household's furniture.</summary>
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
