using CheatsMenu.Attributes;

public sealed partial class ApprovalController
{
    private const string CheatGroup = "Resort";

    /// <summary>What the next step would change.</summary>
    [Cheat("Dummy Approval Calculation Value", CheatGroup)]
    public static float ApprovalCalcValue { get; set; }

    [Cheat("Calculate Dummy Approval Calculation", CheatGroup)]
    public static void CalculateCheat() => ApprovalCalcValue = Instance?.ApprovalCalculation() ?? 0;

    [Cheat("Set Approval", CheatGroup)]
    public static void SetApproval(int value)
    {
        GameSave.ResortApproval = value;
        Instance?.UpdateDisplays(HideArrow);
    }

    [Cheat("Override total popularity value (-1 for real value)", CheatGroup)]
    public static void SetPopularity(int value) => Instance?.overridePopularity = value;

    [Cheat("Update Approval", CheatGroup)]
    public static void UpdateApprovalCheat() => Instance?.UpdateApproval(saveUpdate: true);

    /// <param name="upgrade">Empty for the first that is owned.</param>
    [Cheat("Remove Hospitality Upgrade", CheatGroup)]
    public static void RemoveHospitalityUpgradeCheat(string upgrade)
    {
        if (HospitalityShares.Keys.Where(id => upgrade.Length == 0 || id == upgrade).Select(GameSave.GetServerInventoryItem)
            .FirstOrDefault(item => item is not null) is { } owned)
            EventManager.Cloud.OnConsumeItem(owned);
    }
}
