using System.Numerics;

public partial class LaundryBasket : InteractiveObject
{
    /// <summary>The one that the household uses, or null.</summary>
    public static LaundryBasket? ChosenBasket { get; set; }

    public Vector3 GetStepPosition() => default;
}
