using CheatsMenu.Attributes;
using Engine;

/// <summary>Shows the terms of service.</summary>
public sealed partial class TOSMenu : Component, IBackButtonHandler
{
    private const string PolicyObjectKey = "PolicyObject";

    private static readonly SceneInstance<TOSMenu> s_instance = new();

    private string _privacyPolicyURL = "";

    /// <summary>The terms as stored in the title data.</summary>
    public sealed class PolicyClass
    {
        public string TOSHeader = "";
        public string TOS = "";
        public string URL = "";
    }

    public static TOSMenu? Instance => s_instance.Value;

    /// <summary>They lie above all windows.</summary>
    public BackLayer BackLayer => BackLayer.Terms;

    /// <summary>Called once, when the window is closed.</summary>
    public Action? Closed { get; set; }

    public static bool Exists() => Instance != null;

    public static void Destroy() => Destroy(Instance?.Owner);

    [Cheat("Create TOS", "AdPop")]
    public static void Show() => (Instance ?? Create()).Owner.SetActive(true);

    public void Close()
    {
        Owner.SetActive(false);
        Action? closed = Closed;
        Closed = null;
        closed?.Invoke();
    }

    public void DoBackAction() => Close();

    public void ContactSupport() => SettingsMenu.DoSupport();

    public void PrivacyPolicy() => WebLink.Open(_privacyPolicyURL);

    internal static PolicyClass ReadPolicy() =>
        (GameSave.Exists() ? GameSave.TitleFlagObject(PolicyObjectKey, new PolicyClass()) : ReadBeforeLogin())
        ?? new PolicyClass();

    // On first launch the terms are shown before the backend is available.
    private static PolicyClass? ReadBeforeLogin()
    {
        string file = Path.Combine(BackendConnection.EconomyFolder, "title-data", PolicyObjectKey + ".json");
        return File.Exists(file) ? TolerantJson.Read<PolicyClass>(PolicyObjectKey, File.ReadAllText(file)) : null;
    }

    protected override void OnWake() => s_instance.Set(this);

    protected override void OnDisabled() => BackButtonController.Unregister(this);

    protected override void OnEnabled()
    {
        BackButtonController.Register(this);
        PolicyClass policy = ReadPolicy();
        header.Text = policy.TOSHeader;
        body.Text = policy.TOS;
        _privacyPolicyURL = policy.URL;
        _fullText.Owner.SetActive(_privacyPolicyURL.Length > 0);
        Unroll();
    }
}
