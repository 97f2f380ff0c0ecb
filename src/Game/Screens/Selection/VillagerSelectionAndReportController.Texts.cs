/// <content>The panel's texts about the selected character.</content>
public sealed partial class VillagerSelectionAndReportController
{
    // The first match names the condition.
    private static readonly (string Key, Func<AbstractVillager, bool> Holds, ChipTone Tone)[] s_conditions =
    [
        ("PassedAway", static one => !one.IsAlive(), ChipTone.Tired),
        (Sick, static one => one.IsSick(), ChipTone.Bad), ("Starving", static one => one.Hunger >= 80, ChipTone.Bad),
        ("CloseToDeath", static one => one.Health <= 15, ChipTone.Bad), ("VeryWeak", static one => one.Health <= 25, ChipTone.Bad),
        ("Depressed", static one => one.Happiness <= 25, ChipTone.Bad), ("ABitWeak", static one => one.Health <= 45, ChipTone.Bad),
        ("Hungry", static one => one.Hunger >= 55, ChipTone.Bad), ("Exhausted", static one => one.Energy <= 15, ChipTone.Tired),
        ("NotFeelingFresh", static one => one.Dirtiness >= 65, ChipTone.Tired), ("Hyper", static one => one.Energy >= 85, ChipTone.Good),
        ("Tired", static one => one.Energy <= 25, ChipTone.Tired), ("ABitBlue", static one => one.Happiness <= 50, ChipTone.Tired),
        ("Elated", static one => one.Happiness >= 85, ChipTone.Good), (Happy, static _ => true, ChipTone.Good),
    ];

    private const string Happy = "Happy", Sick = "ABitSick";

    /// <summary>What guests show while they complain, by plan.</summary>
    private static readonly Dictionary<string, (string Key, ChipTone Tone)> s_complaints = new()
    {
        ["GuestComplaining"] = ("ABitBlue", ChipTone.Tired),
        ["GuestHungry"] = ("Hungry", ChipTone.Bad),
    };

    /// <summary>The condition on show, or null.</summary>
    private string? _condition;

    internal static void ShowCondition(Chip chip, AbstractVillager one)
    {
        (string key, ChipTone tone) = ConditionOf(one);
        chip.Show(key, "mood-" + key, tone);
    }

    private static (string Key, ChipTone Tone) ConditionOf(AbstractVillager one)
    {
        if (one is Villager { IsTempWorker: true } worker)
        {
            bool isGhost = worker.TypeOfVillager == VillagerType.ghost;
            string ghostKey = GameSave.GetWorldState(WorldState.ggLostToyFound) > 0 ? "GGStatusEnd" : "GGStatusStart";
            return isGhost
                ? (ghostKey, ChipTone.Tired)
                : s_complaints.GetValueOrDefault(worker.GetCurrentPlanId(), (Happy, ChipTone.Good));
        }

        (string key, _, ChipTone tone) = s_conditions.First(condition => condition.Holds(one));
        return (key, tone);
    }

    private void UpdateHealthId(AbstractVillager one)
    {
        (string key, ChipTone tone) = ConditionOf(one);
        // Pets take the medicine of their own shop.
        selectedSkill.Owner.Get<Tooltip>()!.Enabled = key == Sick && one is Villager;
        if (key == _condition)
            return;
        _condition = key;
        selectedSkill.Show(key, "mood-" + key, tone).Owner.SetActive(true);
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
