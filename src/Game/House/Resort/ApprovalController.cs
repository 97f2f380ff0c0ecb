using Engine;

/// <summary>What guests think of the resort.</summary>
public partial class ApprovalController : Component
{
    public static ApprovalController? Instance { get; private set; }

    public void UpdateDisplays(int minutes)
    {
    }

    /// <summary>Advances the approval to the current game time.</summary>
    public void ApprovalTimeflowUpkeep(bool timeWarpOverride)
    {
    }

    public void AdjustApproval(int change) => GameSave.ResortApproval += change;

    protected override void OnWake() => Instance = this;
}
