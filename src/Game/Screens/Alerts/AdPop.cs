using Engine;

/// <summary>Covers everything while the game finds out what time it is.</summary>
public sealed partial class AdPop : Component
{
    private static AdPop? s_instance;
    private string curMessage = "";

    static AdPop() => Statics.OnReset(() => s_instance = null);

    public static AdPop? Instance => s_instance.Ref();

    public static bool Exists() => s_instance != null;

    /// <param name="message">A text key. The panel keeps the words that it was laid out with.</param>
    public static void Show(string message)
    {
        if (Instance is not { } pop)
            return;
        pop.curMessage = message;
        pop._content.Owner.SetActive(true);
    }

    public static void Hide() => Instance?._content.Owner.SetActive(false);

    public static void Destroy() => Destroy(Instance?.Owner);

    protected override void OnWake()
    {
        s_instance = this;
        World.Keep(Owner);
        Hide();
    }

    protected override void OnRemoved() => s_instance = null;
}
