using Engine;

public partial class CurrencyTopBar : Component
{
    public static SceneObject? GetHolder(string currency) => null;
}
