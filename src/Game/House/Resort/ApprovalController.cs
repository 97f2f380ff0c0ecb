using Engine;

/// <summary>What guests think of the resort.</summary>
public partial class ApprovalController : Component
{
    public static ApprovalController? Instance { get; private set; }

    public void UpdateDisplays(int minutes)
    {
    }

    protected override void OnWake() => Instance = this;
}
