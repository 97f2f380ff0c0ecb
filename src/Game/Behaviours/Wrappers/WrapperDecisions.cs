/// <summary>Labels that only insert one plan.</summary>
internal static class WrapperDecisions
{
    /// <summary>
    /// Maps the label of a decision to the one plan it inserts. The plan names follow no single
    /// pattern, so they are written out and cannot be built from the label: SleepByPlan leads to
    /// SleepStatPlanA, SlotsByPlan to PlayingSlotsPlanA and ToyDrumForKidsByPlan to
    /// ToyDrumForKids-PlanA. Keys must be unique. With this form of initializer a repeated label
    /// would not fail but silently replace the earlier plan.
    /// </summary>
    private static readonly Dictionary<string, string> s_wrappers = new()
    {
        ["ToyTrainByPlan"] = "ToyTrainPlanA",
        ["TrampolineByPlan"] = "TrampolinePlanA",
        ["HavingAMealByPlan"] = "HavingAMeal-PlanA",
        ["ReadingMagazineByPlan"] = "ReadingMagazineStatPlanA",
        ["WashingHairByPlan"] = "WashingHairPlanA",
        ["WorkingOnHobbyByPlan"] = "WorkingOnHobbyPlanA",
        ["SleepByPlan"] = "SleepStatPlanA",
        ["JumpOnBedByPlan"] = "JumpOnBedStatPlanA",
        ["OrganizingClosetByPlan"] = "OrganizingClosetByPlanPlanA",
        ["MakingChildrenBedByPlan"] = "MakingChildrenBedPlanA",
        ["ShowingBabyTowsByPlan"] = "ShowingBabyToysPlanA",
        ["LieOnChaiseByPlan"] = "LieOnChaisePlanA",
        ["AerobicsByPlan"] = "AerobicsPlanA",
        ["PreparingPicnicByPlan"] = "PreparingPicnicPlanA",
        ["EatAtPicnicByPlan"] = "EatAtPicnicTablePlanA",
        ["PreparingDrinksByPlan"] = "PreparingDrinksPlanA",
        ["DrinkAtPatioByPlan"] = "DrinkAtPatioChairPlanA",
        ["SweepingFloorByPlan"] = "SweepingFloorPlanA",
        ["NappingCouchByPlan"] = "NappingCouchPlanA",
        ["DaydreamingByPlan"] = "DaydreamingCouchPlanA",
        ["IroningShirtByPlan"] = "IroningShirtPlanA",
        ["SwimmingPoolByPlan"] = "SwimmingPoolPlanA",
        ["BBQingByPlan"] = "BBQingPlanA",
        ["CleaningBBQByPlan"] = "CleaningBBQPlanA",
        ["PinballByPlan"] = "PlayingPinballPlanA",
        ["SlotsByPlan"] = "PlayingSlotsPlanA",
        ["PachinkoByPlan"] = "PlayingPachinkoPlanA",
        ["RunningTreadmillByPlan"] = "RunningOnTreadmillPlanA",
        ["FeedingTheFishByPlan"] = "FeedingTheFishPlanA",
        ["ToyDrumForKidsByPlan"] = "ToyDrumForKids-PlanA",
        ["ExaminesCandlesByPlan"] = "ExaminesCandlesPlanA",
        ["UsingWarmTowelByPlan"] = "UsingWarmTowelPlanA",
        ["WarmingHandsByPlan"] = "WarmingHandsPlanA",
        ["DancingRadioByPlan"] = "DancingRadioPlanA",
        ["ReadingNewspaperByPlan"] = "ReadingNewspaperPlanA",
        ["StudyingInKitchenByPlan"] = "StudyingInKitchenPlanA",
        ["StudyingOnPatioByPlan"] = "StudyingOnPatioPlanA",
        ["StudyingInBedDispatchByPlan"] = "StudyingInBedDispatchPlanA",
        ["StudyingInHammockByPlan"] = "StudyingInHammockPlanA",
        ["ListenToRadioByPlan"] = "ListenToRadioPlanA",
        ["DryingHairByPlan"] = "DryingHairPlanA",
        ["DryingFeetByPlan"] = "DryingFeetPlanA",
    };

    /// <summary>
    /// Turns each pair into a decision whose handler holds on to its own pair, so ToyTrainByPlan
    /// inserts ToyTrainPlanA for whichever person it is given. Select is lazy: the decisions come
    /// into being while the result is walked through, and walking through it again makes new ones.
    /// </summary>
    public static IEnumerable<Decision> Table() =>
        s_wrappers.Select(wrapper => new Decision(wrapper.Key, person => person.Insert(wrapper.Value)));
}
