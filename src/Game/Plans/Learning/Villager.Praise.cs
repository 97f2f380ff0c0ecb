public partial class Villager
{
    private const int PatienceWithPraise = 1;

    private static readonly HashSet<string> s_notWorthMore =
        ["SellOnEbay", "Collectable-plan", "Garbage-plan", "Smudge-plan", "CleanCobwebs", "GoInHouse", "Sock-plan", "Confused", "RunAway"];

    private static readonly string[] s_mischief = ["NoDiggingGarbage", "TearingBooks", "PlayingInToilet"];

    /// <summary>The goal that advances when a person is praised during each plan.</summary>
    private static readonly Dictionary<string, string> s_praisedGoals = new()
    {
        ["PlayingBoardGame"] = "BoardGame",
        ["ReadingBook"] = "BookWorm",
        ["BrushTeethAnyBathroom"] = "BrushTeeth",
        ["BrushTeethInTheEvening"] = "BrushTeeth",
        ["BrushTeeth"] = "BrushTeeth",
        ["RunningOnTreadmill"] = "Fitness",
        ["WorkoutTreadmill"] = "Fitness",
        ["TeenHomework"] = "Homework",
        ["PlayingDrums"] = "RockStar",
        ["PlayingGuitar"] = "RockStar",
        ["PlayingPiano"] = "RockStar",
        ["Shower"] = "SqueakyClean",
        ["ShowerAnyBathroom"] = "SqueakyClean",
        ["TurnOffShower"] = "WaterSaver",
        ["Dusting"] = "WhiteGlove",
        ["DustingFurniture"] = "WhiteGlove",
    };

    /// <summary>The last praised plan, and how many times in a row it was praised.</summary>
    public string lastBehaviorPraised = "";

    public int lastPraisedCount;

    /// <summary>Whether the player drove a hired worker away from what was paid for, so that somebody has to come again.</summary>
    private bool _leavesWorkUndone;

    /// <summary>Whether praise for what they are doing cheers them up.</summary>
    private bool EnjoysPraise => Plans.Count > 0 && !this.HasGhostToy() && !s_notWorthMore.Contains(GetBev());

    public override void InvokeScolding()
    {
        if (Plans.Count > 0)
            CountScolding(GetBev());
        HandleDrivenAway();
        base.InvokeScolding();
    }

    public override void InvokeReward(bool addBehavior)
    {
        base.InvokeReward(addBehavior);
        string plan = GetBev();
        if (Plans.Count == 0)
            return;
        CountPraise(plan);
        if (s_notWorthMore.Contains(plan))
            return;
        LearnFromPraise();
        if (this.HasGhostToy())
            return;
        if (plan == lastBehaviorPraised && lastPraisedCount > PatienceWithPraise)
            HaveEnoughOfPraise();
        else
            EnjoyPraise(plan, addBehavior);
    }

    private void HaveEnoughOfPraise()
    {
        lastPraisedCount = 0;
        HandleDrivenAway();
        GiveUp();
        StartPlan("RunAway");
        EventManager.Game.OnDealerSay(new StatusReport(Identifier, Utils.Localize("StopNagging"), important: true, this));
    }

    private void HandleDrivenAway() => _leavesWorkUndone |= GetCurrentPlanId() is not ("NothingToFix" or "NPCLeaving");

    private void EnjoyPraise(string plan, bool addBehavior)
    {
        lastPraisedCount = plan == lastBehaviorPraised ? lastPraisedCount + 1 : 1;
        lastBehaviorPraised = plan;
        if (addBehavior && HasFirmGround)
        {
            InsertPlanIntoCurrentStep("Sub-PraiseJump");
            // They begin their ride or run anew, and so does the time after which it ends by itself.
            planObject?.RestartTimers();
        }

        SimLoopInfo.LoopHappinessData tuning = SimLoopInfo.GetSimLoopHappyData();
        AdjustHappinessTrend(tuning.praiseHTAdjust);
        if (RandomController.Chance(tuning.praiseHappyChance))
            AdjustHappiness(tuning.praiseHappyAdjust);
    }

    /// <summary>Whether they can jump where they are.</summary>
    private bool HasFirmGround => !IsSwimming && planObject is not FamilyTripAnimatedNode { IsMovingSomebody: true }
        && !IsLeaping && CurrentStep is not { action: "swim" };

    private static void CountScolding(string plan)
    {
        string? goal = plan switch
        {
            "DiggingGarbage" => "NoDiggingGarbage",
            "TearingBook" => "TearingBooks",
            "PlayingInToilet" => "PlayingInToilet",
            _ => null,
        };
        if (goal is not null)
            AchievementManager.UpdateAchievement(goal, 1);
        if (Array.TrueForAll(s_mischief, AchievementManager.IsAchievementComplete))
            AdvanceUnlessComplete("TightShip");
    }

    private void CountPraise(string plan)
    {
        if (plan is "DoingKungFu" or "DoingTaiChi")
        {
            (string own, string other) = plan == "DoingKungFu" ? ("BlackBelt", "SleepDragon") : ("SleepDragon", "BlackBelt");
            AdvanceUnlessComplete(own);
            if (AchievementManager.IsAchievementComplete(other))
                AdvanceUnlessComplete("MartialArtist");
        }
        else if (s_praisedGoals.TryGetValue(plan, out string? goal) && !(goal == "WhiteGlove" && TypeOfWork == "MAID")
            && AdvanceUnlessComplete(goal))
        {
            AchievementManager.UpdateAchievement("PraisingBev", 1);
        }
    }

    private static bool AdvanceUnlessComplete(string goal)
    {
        if (AchievementManager.IsAchievementComplete(goal))
            return false;
        AchievementManager.UpdateAchievement(goal, 1);
        return true;
    }
}
