/// <summary>The list of small tasks that the player works off.</summary>
public static partial class TodoManager
{
    /// <summary>Counts the household's furniture anew.</summary>
    public static void HandleFurnitureChanged()
    {
    }
}
