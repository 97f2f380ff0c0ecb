using Engine;

/// <summary>The amount that rises from where it was gained or spent.</summary>
public partial class FloatingCurrency : Component
{
    public static void Show(string currency, int amount, bool spend, SceneObject? target)
    {
    }
}
