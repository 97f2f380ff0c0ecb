/*
 * Settles an adoption application in one of three ways: the child moves in, the family gets a
 * refusal and its fee back, or the fee returns without a letter. Each way ends in
 * CloseApplication, which empties the pending queue, so whatever needs the queued child has to run
 * before it. A baby goes to a caregiver and is then handled through the pregnancy state, while
 * other children arrive directly.
 */
using Engine;
using Metadata;
using Hearthvale.Character;

/// <summary>What the reply to an adoption application brings about.</summary>
internal static class AdoptionReply
{
    public static void TakeIn()
    {
        if (GameSave.AdoptionPendingQueue is not { Save: { } child } adoption)
        {
            Log.Error("The adoption has no child; the application is closed");
            CloseApplication();
            return;
        }

        AnalyticSystem.ReportEvent("ADOPTION.SENT", new() { ["Success"] = true });
        child.lastProcessed = GameSystem.GetGameDateTime();
        child.age = adoption.adoptedAge;
        MailReader.Show(EmailMessage.AdoptKidSuccess, Letter("eEventAdoptionSuccessfulDesc", child));

        // The villager id is assigned anew in any case, but a unique id that is already zero or
        // more is kept, since other records refer to people by it.
        child.id = GameSave.GetFreeVillagerID();
        if (child.uniqueId < 0)
            child.uniqueId = GameSave.GetFreeVillagerUniqueID();
        // Zero happiness counts as a sign that the stats were never set up; other values are left
        // as they came.
        if (child.happiness == 0)
            child.InitStats();
        // A baby for whom no caregiver is found is welcomed like an older child.
        if (IsBaby(adoption) && VillagerManager.Instance.FindCareGiver() is { } caregiver)
            Hand(child, caregiver);
        else
            Welcome(child);

        AchievementManager.UpdateAchievement("FourEnough", 1);
        AchievementManager.UpdateAchievement("NoVacancy", 1);
        VillagerManager.Instance.MakeAllVillagersDoIt("CelebrateNewAdoption", 20, int.MaxValue, VillagerGender.none, 0);
        CloseApplication();
        GameSave.FamilyTree.AddOffspring(child);
        // Comes last, so that the save holds the closed application and the new entry in the
        // family tree.
        SaveController.ForceSave();
    }

    /// <summary>
    /// The adopted age is counted in slices. With 10 slices to a year and a baby limit of 2, ages
    /// below 20 count as a baby.
    /// </summary>
    public static bool IsBaby(AdoptionQueue? adoption) =>
        VillagerInfo.GetAgeData() is var ages && adoption is not null && adoption.adoptedAge / ages.ageSlices < ages.ageBaby;

    /// <summary>
    /// Whether somebody's arms are free. Until then the letter stays in the queue: the household carries the babies of one birth at a
    /// time.
    /// </summary>
    public static bool CanCarryBaby() => VillagerManager.Present is { villagers: var household }
        && !household.Exists(person => person.IsPregnant()) && household.Exists(person => person.IsHere() && person.CanBreed());

    /// <summary>A baby is carried like one that was born here.</summary>
    private static void Hand(VillagerSave baby, Villager caregiver)
    {
        baby.career.SetNoCareer();
        baby.textureGuid = StaticAvatarManager.CreateBabyTexture(baby.skinTone, null, baby.uniqueId).Guid;
        GameSave.AddPendingKid(baby);

        caregiver.SetCarryingBaby(1, destroy: false);
        VillagerSave status = caregiver.status!;
        status.isPregnant = true;
        status.twins = 1;
        // Backdated by the baby's age: a caregiver aged 300 with a baby aged 5 gets 295, as if the
        // birth process had begun then.
        status.impregnated = status.age - baby.age;
        caregiver.CareGiverChangeTime = GameSystem.GetGameDateTime().AddSeconds(60 + RandomController.GetInt(2, 0));
        EventManager.Game.OnNewPregnancy();
    }

    private static void Welcome(VillagerSave child)
    {
        // A vigil takes precedence over the celebration. No plan starts if the arrival yields
        // nobody.
        Arrivals.TakeIn(child)?.StartPlan(VillagerManager.Instance.Vigil ?? "CelebrateNewAdoption");
        GameSave.OpenReview("Adoption", cheatCall: false);
    }

    public static void Reject(EmailMessage type, string text, string reason)
    {
        AnalyticSystem.ReportEvent("ADOPTION.SENT", new() { ["Success"] = false, ["FailureReason"] = reason });
        // The letter reads the child's name from the queue, so it must be written before PayBack
        // clears it.
        MailReader.Show(type, Letter(text, GameSave.AdoptionPendingQueue?.Save));
        PayBack();
    }

    /// <summary>Ends the application of people who live here no more. Those who follow them get no letter about it.</summary>
    public static void Withdraw()
    {
        // Without a pending application there is no fee to return, so a repeated call pays
        // nothing.
        if (GameSave.AdoptionPending)
            PayBack();
    }

    private static void PayBack()
    {
        // Refunds the store item's present cost. If the store lacks the item, the application
        // still closes.
        if (DataStorage.GetStoreItem("Adoption") is { } fee)
            GameSave.GainCoins(fee.Cost, "AdoptionRefund", "Adoption");
        CloseApplication();
    }

    private static void CloseApplication()
    {
        GameSave.AdoptionTimer = default;
        GameSave.AdoptionPending = false;
        GameSave.AdoptionPendingQueue = null;
    }

    /// <summary>
    /// Without a child the second name is null, and Replace then simply removes the placeholder.
    /// </summary>
    private static string Letter(string key, VillagerSave? child) => Utils.Localize(key)
        .Replace("[name]", VillagerManager.Instance.GetAdultName(), StringComparison.Ordinal)
        .Replace("[name2]", child?.name, StringComparison.Ordinal);
}
