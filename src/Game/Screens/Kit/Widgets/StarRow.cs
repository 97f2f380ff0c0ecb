using Engine;
using Engine.Interface;

/// <summary>Shows a benefit in half stars.</summary>
public sealed class StarRow : Component
{
    /// <summary>Two for a whole star.</summary>
    public int Halves
    {
        set
        {
            for (int i = 0; i < Transform.ChildCount; i++)
                Transform.Children[i].Owner.Get<Image>()!
                    .Show(value - 2 * i >= 2 ? "star" : value - 2 * i == 1 ? "star-half" : "star-empty");
        }
    }
}
