public partial class GameController
{
    /// <summary>The catch-up after an absence is running.</summary>
    public static bool IsSimulating { get; private set; }
}
