using Engine;

/// <summary>The panel of the selected person.</summary>
public partial class VillagerSelectionAndReportController : Component
{
    private static AbstractVillager? s_selected;

    static VillagerSelectionAndReportController() => Statics.OnReset(() => s_selected = null);

    public static AbstractVillager? SelectedAbstractVillager
    {
        get => s_selected.Ref();
        set => s_selected = value;
    }

    /// <summary>The selected one, when it is a person.</summary>
    public static Villager? SelectedVillager
    {
        get => SelectedAbstractVillager as Villager;
        set => SelectedAbstractVillager = value;
    }

    /// <summary>The selected one, when it is a pet.</summary>
    public static Pet? SelectedPet
    {
        get => SelectedAbstractVillager as Pet;
        set => SelectedAbstractVillager = value;
    }

    public static void FindFirstVillager() => SelectedAbstractVillager = VillagerManager.Instance.villagers.FirstOrDefault();

    public static void ClearVillagerSelection()
    {
    }
}
