using Engine;
using Screens;

// Choosing the next plan for an idle person.
public partial class Villager
{
    private const int WritingChance = 15;
    private const int Urgent = 3;
    private const int Disliked = 4;

    public override void DecideWhatToDo(string testId)
    {
        bool isTest = testId.Length > 0 || showDebug;
        Trace($"Decide What to Do: {Identifier}");
        SetCurrentThought("eSayNothing", Identifier, null);
        if (!IsTempWorker && !IsGuest() && VillagerManager.Instance.Vigil is { } vigil)
        {
            StartPlan(vigil);
            return;
        }

        OfferEarnedWheel();
        if (WantsToWrite())
        {
            if (RandomController.Chance(WritingChance))
            {
                StartInstead(GameController.GetHousePrefix() + "WritingToPlayer");
                return;
            }
        }
        else if (HasResortMail())
        {
            StartInstead("WritingResortEventEmail");
            return;
        }

        string counts = FillPool(IsGuest() ? DataStorage.GuestPlans : DataStorage.IdlePlans, testId, isTest);
        if (isTest)
            Log.Info(counts);
        if (s_pool.Count == 0)
            return;
        string chosen = Draw("Idle");
        if (isTest)
            Log.Info($"found a behavior {Identifier} {chosen}");
        chosen = StartNewBehavior(chosen);
        StartPlan(IsTempWorker && !IsGuest() ? "NPCLeaving" : chosen);
    }

    public override bool CanDoBehaviour(BehaviorRequirements required, string planID) =>
        !required.mustBePet && base.CanDoBehaviour(required, planID);

    private void StartInstead(string plan)
    {
        GiveUp();
        StartPlan(StartNewBehavior(plan));
    }

    private bool WantsToWrite() =>
        !GameSave.IsSimulating
        && GameSave.CurrentEmailToPlayerTime > TimeSpan.Zero
        && GetBev() != GameController.GetHousePrefix() + "WritingToPlayer"
        && DisplayAge() > _ageData.ageNotTeenAger
        && GameController.IsOwnedHouse()
        && !ScreenManager.IsBusyForLong
        && !IsTempWorker;

    protected override Verdict Judge(VillagerPlan plan, DayParts now) =>
        plan.id != "NPCLeaving" || !IsGuest() ? base.Judge(plan, now)
        : HasStayedLongEnough() ? Verdict.Fits
        : Verdict.Refused;

    protected override bool LeadsSomewhere(VillagerPlan plan) =>
        Decisions.CanBegin(plan) && SeatSearch.CanBegin(plan, this) && base.LeadsSomewhere(plan);

    protected override void Explain(VillagerPlan plan, Verdict verdict)
    {
        if (verdict == Verdict.Fits)
            ExplainWeight(plan, s_pool[^1].Weight);
        else if (verdict == Verdict.Untimely)
            DebugTimeOfDayRejection(plan.requirements, plan.id);
        else if (verdict == Verdict.Refused)
            DebugRejection(plan.requirements, plan.id);
    }

    private void ExplainWeight(VillagerPlan plan, int weight)
    {
        Log.Info($"Available Possible Plan: {Identifier} {plan.id}");
        if (GameController.IsOwnedHouse() && !Liklihood.ContainsKey(plan.uniqueId))
            Log.Info($"using default plan liklihood instead of a villager specific value {plan.id}");
        Log.Info($"probability for bev {weight} {plan.id}");
    }

    /// <summary>The plan's learned weight, adjusted for the current situation. Only the first matching adjustment applies.</summary>
    protected override int Weight(VillagerPlan plan)
    {
        if (!GameController.IsOwnedHouse())
            return Math.Max(1, plan.weights);
        BehaviorRequirements required = plan.requirements;
        int weight = Liklihood.TryGetValue(plan.uniqueId, out int learned) ? learned : required.likelihood;
        if (IsUrgent(required) || AsksForSymptom(required) || plan.id == DailyWork && IsWorkingTime()
            || Likes(required.positiveLikeEffect) || Dislikes(required.negativeLikeEffect))
            return weight * Urgent;
        bool isUnloved = Dislikes(required.positiveLikeEffect) || Likes(required.negativeLikeEffect);
        return isUnloved && weight >= 1 ? weight / Disliked : weight;
    }

    private static bool IsWorkingTime() => GameSystem.AIIsDayTime() && !GameSystem.AIIsEvening();

    /// <summary>A person with a career may use a child's bed only if there is no adult bed.</summary>
    public bool OKToUseKidBed() =>
        CareerType == CareerType.none || !FurnitureOnMapManager.Instance.DoesFurnitureOfTypeExist("AdultBedFurn");
}
