using Engine;

/// <summary>The offer of the day at the edge of the screen.</summary>
public partial class ComboToast : Component
{
    public static ComboToast? Instance { get; private set; }

    public void RefreshDisplay()
    {
    }

    protected override void OnWake() => Instance = this;

    protected override void OnRemoved() => Instance = null;
}
