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
        if (DataStorage.GetIdlePlan(id) is not { } plan)
            return id;
        if (GameSave.FamilyTripFundsEnabled && plan.requirements.tripbudget > GameSave.GetCurrency(Currency.TravelFunds))
        {
            failreason = "FT_PurseEmpty";
            return "";
        }

        MakeRoomFor(source);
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

    /// <summary>An empty seat is free for whoever the player sends, even if somebody else has just set out for it.</summary>
    private void MakeRoomFor(AbstractVillager person)
    {
        if (!FurnitureOnMapManager.HasSeat(this, person))
            VillagerManager.Instance.villagers.Find(IsOnlyComing)?.GiveUp();

        bool IsOnlyComing(Villager other) =>
            other != person && !other.IsDoingAsTold && DoesSemaphoreContain(other.Identifier) && other.GetCurrentSemaphoreId().Length == 0;
    }
}
