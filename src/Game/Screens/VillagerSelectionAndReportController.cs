using Engine;

/// <summary>The panel of the selected person.</summary>
public partial class VillagerSelectionAndReportController : Component
{
    public static void ClearVillagerSelection()
    {
    }
}
