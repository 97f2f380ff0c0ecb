using CheatsMenu.Attributes;
using Engine;

// Dating, for a person who lives alone.
public partial class VillagerManager
{
    /// <summary>Asks whom this person would like to meet, then shows the candidates.</summary>
    /// <param name="vil">Null, or somebody too young, stands for any working adult.</param>
    public static void ShowDatingProfileScene(Villager? vil)
    {
        if (BeginDating(vil) is { } adult)
            DatingProfile.Open(adult);
    }

    /// <summary>Shows a few candidates for this person, one after the other.</summary>
    /// <inheritdoc cref="ShowDatingProfileScene"/>
    public static void ShowDatingScene(Villager? vil, PeepOrientation orientation)
    {
        if (BeginDating(vil) is { } adult)
            new Matchmaking(adult, orientation).Open();
    }

    [Cheat("Show Marriage Screen", "Life Event")]
    public static void CheatShowDatingScene()
    {
        Villager? selected = VillagerSelectionAndReportController.SelectedVillager.Ref();
        ShowDatingScene(selected, selected?.Orientation ?? PeepOrientation.Bisexual);
    }

    [Cheat("Show Profile Screen", "Life Event")]
    public static void CheatShowDatingProfileScene() => ShowDatingProfileScene(VillagerSelectionAndReportController.SelectedVillager);

    private static Villager? BeginDating(Villager? wanted)
    {
        Villager? adult = wanted.Ref()?.IsWorkingAdult() == true ? wanted : Instance.GetRandomWorkingAdultBusyOrNot();
        if (adult is null)
        {
            Log.Info("No marriageable adult. Dating canceled.");
            return null;
        }

        GameSave.DatingTimer = default;
        // They may be at work again by the time the window is answered.
        if (adult.HasTimeFor("MatchmakingLoop"))
            adult.StartPlan("MatchmakingLoop");
        return adult;
    }
}
