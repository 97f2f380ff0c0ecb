/*
 * Builds the popup rows about the young members of the household, with the few tests and effects
 * that are too special for the shared helpers. A row draws its Reward first, then runs its test,
 * and on an answer runs Either followed by A or B. Tests can therefore compare the balance with
 * the amount just drawn, and effects spend that same amount. Two helpers reach further than a row
 * usually does: ClearTableForTutor changes the kitchen while testing, and TakeIn adds a new child
 * to the household and saves the game.
 */
using Hearthvale.GardenAndLawn;

using static EventConditions;
using static EventEffects;
using static EventPersons;
using static EventRow;

/// <summary>Popups about babies, children and teenagers.</summary>
internal static class ChildEvents
{
    /// <summary>In age slices.</summary>
    private const int LittleVisitorAge = 60;

    /// <summary>
    /// Shared by the cooking class and the LAN party; each name is passed to House.PropCheat in
    /// this order.
    /// </summary>
    private static readonly EventEffect s_messyKitchen = Props("Dishes", "KitchenNECounter", "KitchenNWCounter", "Meal0");

    /// <summary>
    /// Looks for a carer, not for the baby, so a baby whom nobody is caring for doesn't count.
    /// </summary>
    private static bool HasBaby => Household.PeepCaringForBaby() != null;

    /// <summary>
    /// Amounts and coin limits belong together: when changing a price, check the test of its row
    /// too. RockThrowing, for example, rolls 50 to 79 and asks for more than 100 coins.
    /// ThePiratedMusic has no Reward and draws its 50 to 74 coins within answer A, so its effect
    /// that sets the reward must stay ahead of SpendReward.
    /// </summary>
    public static EventRow[] Table() =>
    [
        Popup("TheBiologyHomework", Target_RandomTeen, HasTeen) with { Reward = () => Roll(35, 120), Either = [GainRewardAsFood] },
        Popup("TheChemistrySet", Target_RandomSchoolAgeChild, CanFire_True_withSchoolAgeChild),
        Popup("TheRaisins", Target_RandomChild, CanFire_True_withChild),
        Popup("TheRidingStable", Target_RandomSchoolAgeChild, CanFire_True_withSchoolAgeChild.And(() => Household.AnyChildVillagers())) with
        {
            Reward = () => 25,
            Either = [SpendReward],
        },
        Popup("ThePettingZoo", Target_RandomYoungChild, Finds(Target_RandomYoungChild).AndCoinsOver(50)) with
        {
            Either = [EveryonesTrend(10), Spend(50)],
        },
        Popup("TheUPickFarm", Target_RandomSchoolAgeChild, CanFire_True_withSchoolAgeChild.AndCoinsOver(35)) with
        {
            Either = [Spend(35), Gain(500, Currency.Food), GiveAdultsRash],
        },
        Popup("TheBumperCrop", Target_RandomSchoolAgeChild, CanFire_True_withSchoolAgeChild) with { Either = [Gain(150, Currency.Food)] },
        Popup("TheScienceFair", Target_RandomTeen, HasTeen) with
        {
            A = [Person(Plan("FeelingDepressed"))],
            B = [Person(Trend(15), Energy(15))],
        },
        Popup("RanOutOfDiapers", Target_Caregiver, IsBabyCaredFor) with { A = [Spend(60)], B = [Smudges(8)] },
        Popup("DiaperRash", Target_Caregiver, Finds(Target_Caregiver).And(() => HasBaby && Coins > OintmentPrice())) with
        {
            Reward = OintmentPrice,
            A = [SpendReward],
            B = [_ => Household.AffectAllVillagersEnergy(-10, adultOnly: true), _ => Household.MakeAllAdultsDoIt("NappingCouch", 10)],
        },
        Popup("TheSchoolBandFundraiser", Target_RandomAdult, HasAdult.AndCoinsOver(50)) with { A = [Spend(15)] },
        Popup("TheCookingClass", Target_RandomSchoolAgeChild, CanFire_True_withSchoolAgeChild) with { A = [s_messyKitchen] },
        Popup("TheCowPie", Target_RandomSchoolAgeChild, CanFire_True_withSchoolAgeChild.AndCoinsOver(75)) with
        {
            A = [Smudges(4)],
            B = [Spend(75)],
        },
        Popup("TheSchoolFundraiser", Target_RandomAdult, HasAdult.AndCoinsOver(25)) with { A = [Spend(25), Gain(100, Currency.Food)] },
        Popup("RockThrowing", Target_RandomSchoolAgeChild, CanFire_True_withSchoolAgeChild.AndCoinsOver(100)) with
        {
            Reward = () => Roll(50, 80),
            A = [SpendReward],
            B = [NoReward],
        },
        Popup("Invitation", Target_RandomChild, CanFire_True_withChild) with
        {
            A = [Person(Happiness(20), Plan("Celebrate"))],
            B = [Person(Happiness(-20), Plan("FeelingABitLonely"))],
        },
        Popup("TheStudyBuddy", Target_RandomSchoolAgeChild, CanFire_True_withSchoolAgeChild) with { Either = [Person(Trend(10))] },
        Popup("TheLANParty", Target_RandomTeen, HasTeen.And(() => HasFlatScreen && IsEverybodyUp)) with
        {
            Reward = () => 35,
            A = [s_messyKitchen],
            B = [Everyone("WatchTV"), SpendReward],
        },
        Popup("TheHelpfulChildWeeds", Target_RandomAdult, HasAdult.And(() => CollectiblesManager.WeedCount > 5).AndCoinsOver(15)) with
        {
            A = [Spend(15), _ => CollectiblesManager.RemoveAllWeeds()],
        },
        Popup("ThePiratedMusic", Target_RandomTeen, HasTeen.AndCoinsOver(200)) with
        {
            A = [ev => ev.reward = Roll(50, 75), SpendReward, Person(Trend(-10))],
            B = [NoReward, Person(Trend(10))],
        },
        Popup("TheHelpfulChildMowing", Target_RandomAdult, _ => LawnAndGardenManager.ALawnNeedsMowing()) with
        {
            A = [Spend(20), _ => LawnAndGardenManager.SetAllLawnsAsMowed()],
        },
        Popup("Binky", Target_RandomAdult, ev => HasAdult(ev) && HasToddler(ev)) with
        {
            SecondTarget = Target_RandomToddler,
            A = [SecondPerson(Plan("HavingTantrum"))],
            B = [EveryonesTrend(15)],
        },
        Popup("TheNettles", Target_RandomAdult, ev => HasAdult(ev) && CanFire_True_withChild(ev)) with
        {
            SecondTarget = Target_RandomChild,
            Reward = () => Roll(75, 175),
            Either = [GetStung, GainReward],
        },
        Popup("TheCryptocurrency", Target_RandomAdult, ev => HasAdult(ev) && HasTeen(ev) && Coins >= ev.reward) with
        {
            SecondTarget = Target_RandomTeen,
            Reward = () => Roll(150, 200),
            Either = [Person(Happiness(-15)), Everyone("FeelingDepressed"), SpendReward],
        },
        Popup("TheApprenticeship", Target_RandomTeen, HasTeen.And(RoomManager.HaveWorkshop)) with
        {
            A = [Person(BecomeApprentice), Gain(500)],
        },
        Popup("ThePeanut", Target_RandomToddler, HasToddler.AndCoinsOver(100)) with { Either = [Spend(50)] },
        Popup("TheTutor", Target_RandomSchoolAgeChild, ev => IsEverybodyUp && ClearTableForTutor(ev)) with
        {
            Reward = () => Roll(50, 65),
            Either = [SpendReward, ev => RepairCalls.SendTutor(ev.villager)],
        },
        Popup("TheLittleVisitor1", Target_RandomAdult, TheLittleVisitor_CanFire) with { A = [_ => TakeIn(VillagerGender.male)] },
        Popup("TheLittleVisitor2", Target_RandomAdult, TheLittleVisitor_CanFire) with { A = [_ => TakeIn(VillagerGender.female)] },
    ];

    /// <summary>
    /// Looked up on each call, so the test and the drawn reward follow the store's price. If the
    /// store has no such item the price is 0, and SpendReward then takes nothing.
    /// </summary>
    private static int OintmentPrice() => DataStorage.GetStoreItem("Meds5")?.GetStoreItem().cost ?? 0;

    /// <summary>
    /// Used instead of Finds because it also records why the event can't happen. Both checks run,
    /// so failReason can name two causes at once.
    /// </summary>
    private static bool IsBabyCaredFor(IslandEventDefinition ev)
    {
        // Overwrites the reason of the previous test, so an old failure can't linger; the text
        // itself then decides the result.
        ev.failReason = (Target_Caregiver(ev) == null ? "No target found\n" : "") + (HasBaby ? "" : "No baby being cared for\n");
        return ev.failReason.Length == 0;
    }

    /// <summary>
    /// Goes through the adults directly, not through Person, so it doesn't depend on the event's
    /// own person still being here.
    /// </summary>
    private static void GiveAdultsRash(IslandEventDefinition ev) =>
        Array.ForEach(Household.GetAdultVillagers(), Symptom(VillagerSymptom.skin));

    /// <summary>
    /// The event's adult gets the plan and the second person, a child, gets the rash. The row lists
    /// this before GainReward, which pays even if nobody was stung.
    /// </summary>
    private static void GetStung(IslandEventDefinition ev)
    {
        // Person would skip a missing adult by itself; this check makes the child go unharmed as
        // well.
        if (ev.villager.IfHere() is null)
            return;
        Person(Plan("SickChildMoping"))(ev);
        // Checks separately that the child is still here, so the adult's plan can start without a
        // rash for anybody.
        SecondPerson(Symptom(VillagerSymptom.skin))(ev);
    }

    /// <summary>
    /// Called through Person, so the teenager is still here when it starts.
    /// </summary>
    private static void BecomeApprentice(Villager teen)
    {
        teen.SetLeftHome("Apprenticeship");
        // Runs after SetLeftHome, so status must still be there once the teenager has left.
        teen.status!.career.SetSpecificCareer("blacksmith");
    }

    /// <summary>
    /// Part of the test, although it changes the kitchen. The row asks IsEverybodyUp first, so the
    /// table isn't touched while somebody sleeps.
    /// </summary>
    private static bool ClearTableForTutor(IslandEventDefinition ev)
    {
        // Needs more coins than the fee, not just as many: with a reward of 50, a balance of 50
        // fails and 51 passes.
        if (!CanFire_True_withSchoolAgeChild(ev) || Coins <= ev.reward)
            return false;
        // Comes after the checks, so that a failed test leaves the table's users alone. A
        // household without a kitchen table passes too.
        HouseQueries.KitchenTable?.ReleaseAllSemaphores();
        return true;
    }

    /// <summary>
    /// Asks for room at the time of the draw; TakeIn asks again when the player answers.
    /// </summary>
    private static bool TheLittleVisitor_CanFire(IslandEventDefinition ev) => HasAdult(ev) && Household.IsRoomToPopulate();

    /// <summary>
    /// Creates the child in full before handing it to Arrivals, then records it in the family tree
    /// and the achievements, and saves at the end.
    /// </summary>
    private static void TakeIn(VillagerGender gender)
    {
        // A birth may have taken the last place while the popup was open.
        if (!Household.IsRoomToPopulate())
            return;

        // Both ages are set to 60 slices together; raising age alone would leave a gap between the
        // child's age and the age last processed. The tone is 0 to 3, since the upper bound of
        // Roll is exclusive.
        var child = new VillagerSave(VillagerManager.Instance.GenerateUnusedName(gender), gender, displayAge: 0)
        {
            age = LittleVisitorAge,
            lastAgeProcessed = LittleVisitorAge,
            audioTone = Roll(0, 4),
        };
        // Stats, tastes and career are set up before Arrivals.TakeIn, so the household never
        // receives a half-made child.
        child.InitStats();
        child.SetNewLikesAndDislikes();
        child.career.Reset(isCareerChange: false);
        Arrivals.TakeIn(child);
        GameSave.FamilyTree.AddOffspring(child);
        AchievementManager.UpdateAchievement("FourEnough", 1);
        AchievementManager.UpdateAchievement("NoVacancy", 1);
        // Must stay last, so that the save holds the child, the family tree entry and the
        // achievements together.
        SaveController.ForceSave();
    }
}
