using Engine;

/// <summary>What guests think of the resort.</summary>
public partial class ApprovalController : Component
{
    public static ApprovalController? Instance { get; private set; }

    public void UpdateDisplays(int minutes)
    {
    }

    /// <summary>Brings the approval up to the game clock.</summary>
    public void ApprovalTimeflowUpkeep(bool timeWarpOverride)
    {
    }

    public void AdjustApproval(int change) => GameSave.ResortApproval += change;

    protected override void OnWake() => Instance = this;
}
