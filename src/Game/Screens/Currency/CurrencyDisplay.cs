using Engine;

/// <summary>A counter of coins or food on the screen.</summary>
public partial class CurrencyDisplay : Component
{
    /// <summary>Whether a display of this currency says itself when a spending has finished on screen.</summary>
    public static bool CanTriggerEventForCurrency(string currency) => false;
}
