using Engine;

/// <summary>Coins that fly to their counter or away from it.</summary>
public partial class FlyingCurrency : Component
{
    public static void Show(string currency, int amount, bool spend, SceneObject? currencyHolder, SceneObject? target, bool convertForHolder)
    {
    }
}
