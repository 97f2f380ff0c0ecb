using Engine;

// Reactions to malfunctions, which interrupt most plans.
public partial class Villager
{
    private const int ReactionChance = 80;
    private const int TooHungryToCare = 84;
    private const int TooIllToCare = 15;
    private const int ManualChance = 20;

    private static readonly string[] s_fireFighting = ["FixingLaundryFire", "FixingWasherFire", "FixingStove"];

    public override string StartNewBehavior(string bevToStart)
    {
        if (!GameController.IsMainHouse())
            return bevToStart;
        string plan = bevToStart;
        if (!IsTempWorker && RandomController.GetInt(100, 0) <= ReactionChance && Hunger <= TooHungryToCare && Health > TooIllToCare
            && !Malfunctions.Undisturbed.Contains(bevToStart))
            plan = ReactToHouse(plan);

        if (plan == "WatchTVDispatch" && House.PropIsActive("MalfunctionCableTV"))
            plan = "FreakOutCableDown";
        bool isOffline = House.PropIsActive("MalfunctionInternet");
        if ((isOffline || House.PropIsActive("MalfunctionComputer")) && DataStorage.IsComputerBehavior(plan))
            plan = RandomController.Chance(ManualChance) ? "ReadingManual" : isOffline ? "FreakOutInternetDown" : "FreakOutBrokenComputer";
        CheckCareerBehaviourStarted(plan);
        return plan;
    }

    /// <summary>Ends the reaction to a malfunction once it is repaired.</summary>
    public void HandleMalfunctionOff(string propID)
    {
        if (Exists(checkLeftHome: true) && IsAlive() && !IsTempWorker && Malfunctions.Ends(propID, GetBev()))
            GiveUp();
    }

    public bool IsAMalfunction() => Malfunctions.IsReaction(GetBev());

    /// <summary>Checks mid-plan whether something has broken since the plan began.</summary>
    [PlanStep("new behavior")]
    public void NewBehaviorTest()
    {
        string old = GetBev(), plan = StartNewBehavior(old);
        if (plan == old)
        {
            StepFinished();
            return;
        }

        Log.Info($"new behavior check, plan is override {old} {plan}");
        StartPlan(plan);
    }

    public static void CheckCareerBehaviourStarted(string bev)
    {
        const string Lesson = "tutorial_interupt_work";
        if (bev is "WorkKitchen0" or "WorkAnyWorkshop" or "OfficeCarreerWork" && !TutorialWindowController.IsTutorialCompleted(Lesson))
            TutorialWindowController.DisplayTutorialState(Lesson, isResort: false);
    }

    /// <summary>Malfunctions checked later are more serious and take precedence.</summary>
    private string ReactToHouse(string plan)
    {
        if (RandomController.Chance(ChanceToStompAnts()) && House.PropIsActive("MalfunctionAnts1"))
            plan = "StompAnts";
        if (House.PropIsActive("MalfunctionStoveFire") && plan != "FixingStove")
            plan = "FreakOutKitchenFire";
        if (House.PropIsActive("MalfunctionKitchenSink") && plan != "FixingKitchenSink")
            plan = "FreakOutKitchenSinkLeak";
        if (House.PropIsActive("MalfunctionFridge"))
            plan = "FreakOutBrokenFridge";
        if (RoomManager.instance?.GetBathroomMalfunction().Ref() is { } bathroom)
            plan = ReactToBathroom(bathroom, plan);
        FurnitureOnMapManager furniture = FurnitureOnMapManager.Instance;
        if (furniture.DoesFurnitureOfTypeExistAndActive("DryerBroken") && !s_fireFighting.Contains(plan))
            plan = "FreakOutLaundryFire";
        if (furniture.DoesFurnitureOfTypeExistAndActive("WasherBroken") && !s_fireFighting.Contains(plan))
            plan = "FreakOutWasherFire";
        return plan;
    }

    private static string ReactToBathroom(Room bathroom, string plan)
    {
        if (bathroom.PropIsActive("malfunctionSinkProp") && plan != "FixingBRoomSink")
            plan = "FreakOutBathroomSinkLeak";
        if (bathroom.PropIsActive("malfunctionShowerProp") && plan != "FixingShower")
            plan = "FreakOutShowerLeak";
        if (bathroom.PropIsActive("malfunctionToiletProp") && plan != "FixingToilet" && !IsToiletInHand())
            plan = "FreakOutToiletLeak";
        return bathroom.PropIsActive("malfunctionCloggedBathroomProp") ? "FreakOutCloggedBathroom" : plan;
    }

    private static bool IsToiletInHand() =>
        VillagerManager.Instance.GetVillagerDoing("FixingToilet", includeTempWorkers: false, isRandom: false, default) != null
        || VillagerManager.Instance.GetVillagerDoing("TechFixingToilet", includeTempWorkers: true, isRandom: false, default) != null;

    private int ChanceToStompAnts()
    {
        SimLoopInfo.LoopHappinessData tuning = SimLoopInfo.GetSimLoopHappyData();
        return Likes(VillagerLikes.ants) ? tuning.stompAnt_odds_likeAnts
            : Dislikes(VillagerLikes.ants) ? tuning.stompAnt_odds_dislikeAnts
            : tuning.stompAnt_odds;
    }
}
