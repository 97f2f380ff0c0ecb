/// <summary>What lies above what on the screen, the lowest first.</summary>
public enum BackLayer
{
    House,
    Pages,
    Windows,
    Terms,
}
