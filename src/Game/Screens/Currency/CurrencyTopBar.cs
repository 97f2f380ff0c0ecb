using Engine;

/// <summary>The counters at the top of the screen: what coins and food fly to.</summary>
public partial class CurrencyTopBar : Component
{
    private static readonly SceneInstance<CurrencyTopBar> s_instance = new();

    public static CurrencyTopBar? instance => s_instance.Value;

    public SceneObject? m_holderFood { get; set; }

    public SceneObject? m_holderLavastone { get; set; }

    public SceneObject? m_holderTechpoints { get; set; }

    /// <returns>Null for currencies without a counter, and while no bar is shown.</returns>
    public static SceneObject? GetHolder(string currency) => currency switch
    {
        Currency.Food => HolderFood(),
        Currency.Lavastone => HolderLavastone(),
        Currency.TechPoints => HolderTechpoints(),
        _ => null,
    };

    public static SceneObject? HolderFood() => instance?.m_holderFood;

    public static SceneObject? HolderLavastone() => instance?.m_holderLavastone;

    public static SceneObject? HolderTechpoints() => instance?.m_holderTechpoints;

    protected override void OnEnabled() => s_instance.Set(this);

    protected override void OnDisabled()
    {
    }
}
