using CheatsMenu.Attributes;
using Engine;

public sealed partial class VillagerSelectionAndReportController
{
    // Indexed by symptom number.
    private static readonly string[] s_symptoms = ["hiccup", "throat", "stomach", "head", "lung", "skin", "nose"];

    [Cheat("Career Progress", "Villager")]
    public static int CareerProgressCheat
    {
        get => SelectedVillager?.CareerProgress ?? 0;
        set
        {
            if (SelectedVillager is { } person)
                person.CareerProgress = value;
        }
    }

    [Cheat("Selected Villager Test Behaviour", "Behaviours")]
    public static void SelectedVillagerTestBehaviour(string behaviour) => SelectedVillager?.TestBehavior(behaviour);

    [Cheat("Selected Villager Test Decisions", "Behaviours")]
    public static void SelectedVillagerTestDecisions() => SelectedVillager?.TestDecisions();

    [Cheat("Selected Villager's Behaviour", "Behaviours")]
    public static void SelectedVillagerBehaviourChange(string behaviour) => SelectedVillager?.StartPlan(behaviour);

    [Cheat("Selected Pet's Test Behaviour", "Behaviours")]
    public static void SelectedPetTestBehaviour(string behaviour) => SelectedPet?.TestBehavior(behaviour);

    [Cheat("Selected Pet's Behaviour", "Behaviours")]
    public static void SelectedPetBehaviourChange(string behaviour) => SelectedPet?.StartPlan(behaviour);

    [Cheat("Make Villager Poop", "Villager")]
    public static void PoopSelectedVillager() => SelectedVillager?.PoopAnyBathroom();

    [Cheat("Delete Selected Villager", "Villager")]
    public static void DeleteSelectedVillager()
    {
        if (SelectedVillager is not { } person)
            return;
        VillagerManager.Instance.RemoveVillager(person);
        Destroy(person.Owner);
        Instance!.HandleNextVillager();
    }

    [Cheat("Set Villager Health", "Villager")]
    public static void SetSelectedVillagerHealth(int health) => Change(person => person.Health = health);

    [Cheat("Set Villager Happiness", "Villager")]
    public static void SetSelectedVillagerHappiness(int happiness) => Change(person => person.Happiness = happiness);

    [Cheat("Kill Villager", "Villager")]
    public static void KillVillagerCheat() => SetSelectedVillagerHealth(0);

    [Cheat("Selected Villager Trigger Illness", "Villager")]
    public static void SelectedVillagerIllnessTrigger(string symptom)
    {
        if (SelectedVillager is not { } person)
            return;
        symptom = symptom.ToLowerInvariant();
        int number = Array.IndexOf(s_symptoms, symptom);
        if (number < 0 && int.TryParse(symptom, out int given) && given >= 0 && given < s_symptoms.Length)
            number = given;
        if (number >= 0)
            person.SetSymptom((VillagerSymptom)number);
        else if (symptom is "infection" or "severe")
            person.GiveInfection(symptom == "severe");
        else
            Log.Error("Case/Symptom not found");
    }

    [Cheat("Selected Villager Clear Illness", "Villager")]
    public static void SelectedVillagerIllnessClear() => SelectedVillager?.ClearAllSymptoms();

    [Cheat("Selected Villager Show/Hide Stats", "Villager")]
    public static void SelectedVillagerShowStats() => SwitchStats(SelectedVillager);

    [Cheat("Selected Pet Show/Hide Stats", "Pets")]
    public static void SelectedPetShowStats() => SwitchStats(SelectedPet);

    private static void Change(Action<Villager> change)
    {
        if (SelectedVillager is not { } person)
            return;
        change(person);
        person.RefreshPanel();
    }

    private static void SwitchStats(AbstractVillager? selected)
    {
        if (selected is null || Instance is not { } panel)
            return;
        panel.HUD.showStats = !panel.HUD.showStats;
        if (panel.HUD.showStats)
            panel.ShowStats(selected);
        else
            panel.HUD.HideStats();
    }
}
