/*
 * Chooses a plan for a person from the first behaviour of the attraction's design. Requirement,
 * age, budget and seat checks run in that order, and the first that fails gives the text key for
 * the refusal; an empty return means no plan. Touches play the design's effect and sound and don't
 * involve plans.
 */
using Engine;

/// <summary>An attraction of a trip: somebody who is dropped on it starts its plan, and a click makes a sound.</summary>
public class FamilyTripNode : StationaryInteractiveObject
{
    public FamilyTripNode() => hotSpotPlanID = Decide;

    public TripNodeDesign Design { get; set; } = new();

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failicon = "";
        if (!MeetsRequirement(source, out failreason, defaultTrue: true) || Design.Behaviours is not [var id, ..])
            return "";
        // An id without stored plan data is accepted as it is, because age, budget and seats are
        // all checked against that data.
        if (DataStorage.GetIdlePlan(id) is not { } plan)
            return id;
        if (source is Villager person && person.DisplayAge() < plan.requirements.minAgeReq)
        {
            failreason = "eSayTooYoung";
            return "";
        }

        if (GameSave.FamilyTripFundsEnabled && plan.requirements.tripbudget > GameSave.GetCurrency(Currency.TravelFunds))
        {
            failreason = "FT_PurseEmpty";
            return "";
        }

        if (SeatSearch.CanBegin(plan, source))
            return id;
        failreason = "FT_SeatTaken";
        return "";
    }

    public override void Touched(GameInputControl handler)
    {
        if (Design.Effect.Length > 0)
            EffectsController.Spawn(Design.Effect, Transform.Position);
        if (Design.Sound.Length > 0)
            PlaySound(Design.Sound, ignoreLoc: false);
    }
}
