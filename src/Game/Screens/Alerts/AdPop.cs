using Engine;

/// <summary>Covers the screen while the game waits for the server time.</summary>
public sealed partial class AdPop : Component
{
    private static readonly SceneInstance<AdPop> s_instance = new();
    private string curMessage = "";

    public static AdPop? Instance => s_instance.Value;

    public static bool Exists() => Instance != null;

    /// <param name="message">A text key. It is only stored; the panel keeps the text from its layout.</param>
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
        s_instance.Set(this);
        World.Keep(Owner);
        Hide();
    }

}
