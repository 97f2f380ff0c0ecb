using CheatsMenu.Attributes;
/// <content>Restarting, and new generations.</content>
public partial class GameController
{
    public static void LockRestart()
    {
        if (Instance != null)
            Instance!.restartLock++;
    }

    public static void UnlockRestart()
    {
        if (Instance != null)
            Instance!.restartLock = Math.Max(0, Instance.restartLock - 1);
    }

    [Cheat("Reload Game", "Reload")]
    public static void ReloadGame()
    {
        if (Instance != null)
            Restart();
    }

    [Cheat("Reset Game", "Reload")]
    public static void ResetProfile()
    {
        if (Instance == null)
            return;
        SaveController.LockSave(RestartSaveLock);
        GameSystem.InputUnlock();
        GameSystem.ResetProfile(forced: true);
    }

    /// <summary>Clears the old generation's pending emails, events and goal progress.</summary>
    public static void ResetForNextGeneration()
    {
        VillagerManager.ForgetNews();
        FamilyTreeSave.ResetFamilySizeGoals();
        GameSave.OpenReview("New Generation", cheatCall: false);
    }

    public static void ReAdoptFamily()
    {
        if (Instance != null)
            ShowNewVillagerPopup(GameSave.FamilyTree.CountSurivingChildren() > 0);
    }

    public static void ReAdoptIndividual(VillagerRecord record, bool fromCloning)
    {
        if (Instance != null)
            ShowNewVillagerPopup(record, fromCloning);
    }

    /// <param name="gender">-1 for either.</param>
    /// <param name="age">In years.</param>
    public static VillagerSave GenerateNewVillagerSave(int gender, int age)
    {
        if (gender == -1)
            gender = RandomController.GetBool(0.5f) ? 0 : 1;
        int slices = age * Household.ageData.ageSlices;
        var save = new VillagerSave
        {
            lastProcessed = GameSystem.GetGameDateTime(),
            gender = (VillagerGender)gender,
            lastAgeProcessed = slices,
            age = slices,
            name = VillagerManager.GenerateVillagerName((VillagerGender)gender),
            id = 0,
            audioTone = RandomController.GetInt(0, 4),
        };
        save.SetNewLikesAndDislikes();
        return save;
    }
}
