/// <content>The panel's texts about the selected character.</content>
public sealed partial class VillagerSelectionAndReportController
{
    /// <summary>The condition on show, or null.</summary>
    private string? _condition;

    internal static void ShowCondition(Chip chip, AbstractVillager one)
    {
        Wellbeing.Condition condition = Wellbeing.Of(one);
        chip.Show(condition.Key, "mood-" + condition.Key, condition.Tone);
    }

    private void UpdateHealthId(AbstractVillager one)
    {
        string condition = Wellbeing.Of(one).Key;
        // Pets take the medicine of their own shop.
        selectedSkill.Owner.Get<Tooltip>()!.Enabled = condition == Wellbeing.Sick && one is Villager;
        if (condition == _condition)
            return;
        _condition = condition;
        ShowCondition(selectedSkill, one);
        selectedSkill.Owner.SetActive(true);
    }

    private void SetVillagerTextInfo(AbstractVillager one)
    {
        currentAge = one.DisplayAge();
        ShowTexts(one.Name, Occupation(one), currentAge.ToString());
    }

    private static string Occupation(AbstractVillager one) => one switch
    {
        Pet pet => $"{pet.Gender.Localize()} {Utils.Localize("eSay" + pet.Breed)}",
        Villager { IsTempWorker: true, TypeOfVillager: not VillagerType.extendedFamily } worker => worker.TypeOfVillager switch
        {
            VillagerType.maid => Utils.Localize("Maid"),
            VillagerType.gardener => Utils.Localize("Gardener"),
            VillagerType.ghost => "",
            VillagerType.guest => Utils.Localize("ResortGuest"),
            _ => Utils.Localize("Worker"),
        },
        Villager person => person.Profession,
        _ => "",
    };

    private void ShowTexts(string name = "", string occupation = "", string age = "")
    {
        selectedName.Text = name;
        selectedCareer.Text = occupation;
        ageText.Text = age;
        bool isNobody = _selectedVillager is null;
        _invitation.Owner.SetActive(isNobody);
        _details.Owner.SetActive(!isNobody);
        if (!isNobody)
            return;
        selectedSkill.Owner.SetActive(false);
        _condition = null;
    }
}
