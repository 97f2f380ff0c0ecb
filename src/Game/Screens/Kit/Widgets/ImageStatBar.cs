using Engine;
using Engine.Interface;

/// <summary>Shows a benefit in half stars.</summary>
public sealed class ImageStatBar : Component
{
    /// <param name="amount">Two for a whole star.</param>
    public void SetHalfImagesFull(int amount)
    {
        for (int i = 0; i < Transform.ChildCount; i++, amount -= 2)
            Transform.Children[i].Owner.Get<Image>()!.Show(amount > 1 ? "star" : amount == 1 ? "star-half" : "star-empty");
    }
}
