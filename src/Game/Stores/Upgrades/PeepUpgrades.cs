/*
 * Maps item ids to what a service does to a villager and, where it has a condition, to when it can
 * be bought. UpgradeStoreMenu looks an item up in ById, tests the condition to enable its card and
 * runs the action after the purchase. The actions change the villager at once and report the
 * service under a name of its own.
 */
using static UI.Store.Upgrade;

namespace UI.Store;

/// <summary>The services for one person.</summary>
public static class PeepUpgrades
{
    /// <summary>
    /// The keys must equal the catalogue's item ids, since the menu looks services up by item.Id.
    /// An entry without a condition can be bought for any villager who lives here.
    /// </summary>
    public static IReadOnlyDictionary<string, Upgrade<Villager>> ById { get; } = new Dictionary<string, Upgrade<Villager>>
    {
        ["Psychotherapy"] = new(GiveTherapy, person => person.Happiness < SimLoopInfo.GetTherapyData().minHappyAvailable),
        ["HigherLearningClasses"] = new(TeachLikes, person => person.LikesList().Count < Villager.MostLikes),
        ["SystematicDesensitization"] = new(RemoveDislikes, person => person.DislikesList().Count > 0),
        ["BoardingSchool"] = new(person => SendToSchool(person, "ShortTerm")),
        ["BoardingSchoolLongTerm"] = new(person => SendToSchool(person, "LongTerm")),
        ["AdvancedCareerTraining"] = new(Promote, CanBePromoted),
        ["CareerChanges"] = new(ChangeCareer),
    };

    /// <summary>
    /// With maxLevels at 10, level 8 passes and level 9 doesn't, so a promotion stops at maxLevels
    /// - 1.
    /// </summary>
    private static bool CanBePromoted(Villager person) => (int)person.CareerLevel < (int)CareerLevel.maxLevels - 1;

    private static void GiveTherapy(Villager person)
    {
        SimLoopInfo.PsychoTherapyInfo therapy = SimLoopInfo.GetTherapyData();
        int before = person.Happiness;
        // Below a threshold the bump is the distance to a fixed level, so low values end up alike:
        // with a level of 50, a happiness of 20 gets 30 and one of 35 gets 15. At or above both
        // thresholds the bump is baseHappyBump. The random part comes on top in each case.
        int bump = before < therapy.minHappyBumpThreshold ? therapy.minHappyBumpAdjust - before
            : before < therapy.lowHappyBumpThreshold ? therapy.lowHappyBumpAdjust - before
            : therapy.baseHappyBump;
        person.AdjustHappiness(bump + RandomController.GetInt(therapy.randomHappyBump, 0));
        // A trend below the minimum is set outright and gets no random part.
        if (person.HappinessTrend < therapy.minHTBeforeSet)
            person.HappinessTrend = therapy.minHTSetHT;
        else
            person.AdjustHappinessTrend(RandomController.GetInt(therapy.randomHTBump, 0));
        ShowPurchasedPop("PsychotherapyCompleted", person.FirstName);
        Report("Psychotherapy", person, ("OldHappiness", before), ("NewHappiness", person.Happiness));
    }

    private static void TeachLikes(Villager person)
    {
        // Either call can give none, for instance when there is nothing left to add; the popup
        // leaves it out, the report names it.
        VillagerLikes[] added = [person.AddRandomLike(remove: false), person.AddRandomLike(remove: false)];
        IEnumerable<string> names = added.Where(like => like != VillagerLikes.none).Select(like => DataStorage.likesLoc()[(int)like]);
        ShowPurchasedPop("HigerLearningCompleted", person.FirstName, string.Join(", ", names));
        Report("HigherLearning", person, ("LikesAdded", string.Join(", ", added)));
    }

    private static void RemoveDislikes(Villager person)
    {
        // Reported first, because the list is empty after Clear.
        Report("SystematicDesensitization", person, ("DislikesRemoved", string.Join(", ", person.DislikesList())));
        person.DislikesList().Clear();
        ShowPurchasedPop("DesensitizationCompleted", person.FirstName);
    }

    private static void SendToSchool(Villager person, string length)
    {
        NewMenuController.instance?.closeProfileUpgradeMenu();
        NewMenuController.instance?.closeProfileMenu();
        person.SetLeftHome(length + "BoardingSchool");
        ShowPurchasedPop("BoardingSchoolCompleted", person.FirstName);
        Report("BoardingSchool", person, ("Length", length), ("LeftHome", true));
    }

    private static void Promote(Villager person)
    {
        person.status!.career.AdvanceCareer(person, includePay: false, forcePromotion: true, fromBehaviour: false);
        // Comes after the promotion, so the report holds the new level.
        Report("AdvancedCareerTraining", person, ("Career", person.CareerObject.id), ("CareerLevel", (int)person.CareerLevel));
    }

    private static void ChangeCareer(Villager person)
    {
        // Read before the reset, since CareerObject gives the new career afterwards and the report
        // needs both.
        string before = person.CareerObject.id;
        person.ResetCareer(resetCareer: true);
        AnalyticSystem.ReportEvent("CAREER.Change", new()
        {
            ["PreviousCareer"] = before,
            ["NewCareer"] = person.CareerObject.id,
            ["PeepInformation"] = new PeepInformationPackage(person.status!).ToJson(),
        });
        ShowPurchasedPop("CareerChangeCompleted", person.FirstName, person.Profession);

        // Selecting again refreshes the panel.
        if (VillagerSelectionAndReportController.SelectedVillager == person)
            VillagerSelectionAndReportController.SelectedVillager = person;
    }
}
