using Engine;

/// <summary>An attraction of a trip: somebody who is dropped on it starts its plan, and a click makes a sound.</summary>
public class FamilyTripNode : StationaryInteractiveObject
{
    public FamilyTripNode() => hotSpotPlanID = Decide;

    public TripNodeDesign Design { get; set; } = new();

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failicon = "";
        if (!MeetsRequirement(source, out failreason, defaultTrue: true) || Design.Behaviours is not [var plan, ..])
            return "";
        if (GameSave.FamilyTripFundsEnabled
            && DataStorage.GetIdlePlan(plan)?.requirements.tripbudget > GameSave.GetCurrency(Currency.TravelFunds))
        {
            failreason = "FT_PurseEmpty";
            return "";
        }

        return plan;
    }

    public override void Touched(GameInputControl handler)
    {
        if (Design.Effect.Length > 0)
            EffectsController.Spawn(Design.Effect, Transform.Position);
        if (Design.Sound.Length > 0)
            PlaySound(Design.Sound, ignoreLoc: false);
    }
}
