/*
 * Leads laundry through its stages by adding plans, with planObject as the machine or furniture in
 * use. Clothes are collected by CollectLaundry and washed by WashClothes. Socks start in
 * PutAwaySockPile, which takes a washer or else a bathroom sink, where WashNextSock goes on until
 * the pile is empty; DrySocks and StoreSocks cover the rest. Several steps do nothing when the
 * furniture is missing, while others give up.
 */
using Engine;

// Clothes, towels and loose socks on their way through washer and dryer.
public partial class Villager
{
    /// <summary>
    /// The search distance for Closest, in the units of Position.
    /// </summary>
    private const int WholeHouse = 5000;

    internal void FetchShirt()
    {
        if (!Stands("IroningBoardFurn"))
        {
            GiveUp();
            return;
        }

        FurnitureOnMapManager furniture = FurnitureOnMapManager.Instance;
        // The dryer is preferred; the dresser serves only when there is none.
        planObject = furniture.GetRandomFurnitureOfType("LaundryDryerFurn").Ref() ?? furniture.GetRandomFurnitureOfType("DresserFurn").Ref();
        Insert(planObject is null ? "Sub-IroningShirt-1" : "Sub-IroningShirt-0");
    }

    /// <summary>Collects what can be washed; the last thing named comes first.</summary>
    internal void CollectLaundry()
    {
        // Both beds are looked up first, because the names ending in B are for stops that follow
        // another one. With an adult bed and towels only, the order is AdultBed, Towels-B, End.
        bool hasAdultBed = Stands("AdultBedFurn"), hasKidsBed = Stands("KidsBedFurn");
        if (Stands("LaundryDetergentBox"))
            Insert("MaybeDoLaundry-LaundryDetergent");
        if (Stands("BathroomTowelsFurn"))
            Insert(hasAdultBed || hasKidsBed ? "MaybeDoLaundry-Towels-B" : "MaybeDoLaundry-Towels");
        if (hasAdultBed)
            Insert(hasKidsBed ? "MaybeDoLaundry-AdultBed-B" : "MaybeDoLaundry-AdultBed");
        if (hasKidsBed)
            Insert("MaybeDoLaundry-KidsBed");
        Append("MaybeDoLaundry-End");
    }

    internal void WashClothes()
    {
        UseOrGiveUp(FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("LaundryWasherFurn"));
        // Skipped without a washer, since UseOrGiveUp has then given up.
        if (planObject is not null)
            Insert(Stands("LaundryDetergentBox") ? "WashClothes-B" : "WashClothes");
    }

    internal void PutAwaySockPile()
    {
        // There is work only while the laundry state is 0 and at least one sock lies on the pile.
        bool hasWork = GameSave.GetWorldState(WorldState.Laundry) == 0 && SockPileInterObject.s_Instance.Ref() is { numOfSocks: > 0 };
        // Washing does not start without something to dry on, so that DrySocks has a place to go
        // to.
        if (!hasWork || !(Stands("LaundryDryerFurn") || Stands("DryingRack")))
            return;
        DoingLaundry = true;
        if (Closest("LaundryWasherFurn") is { } washer)
        {
            planObject = washer;
            Append(washer.Identifier == "Washer" ? "PutAwaySocks-WashingAll-Long" : "PutAwaySocks-WashingAll-Short");
            Append("MakeFurnitureStatHappens");
            return;
        }

        planRoom = Rooms?.FindBathroom(BathroomSink, Position, "");
        InteractiveObject? sink = planRoom.Ref()?.GetInteractiveObject(BathroomSink).Ref();
        // Takes the first prop whose id starts with LaundryBreak. With no sink or no such prop,
        // planProp keeps its value.
        planProp = sink?.props.Find(prop => prop != null && prop.id.StartsWith("LaundryBreak", StringComparison.Ordinal))?.id ?? planProp;
        Append("PutAwaySocks-WashingOneAtATime-First");
    }

    internal void WashNextSock()
    {
        // Asked anew for each sock: one more round while any are left, otherwise the pile is
        // cleared and the closing plan added.
        if (SockPileInterObject.s_Instance.Ref() is not { numOfSocks: > 0 })
        {
            SockPileInterObject.s_Instance.Ref()?.removeSocks();
            Append("PutAwaySocks-WashingOneAtATime-End");
            return;
        }

        Append("PutAwaySocks-WashingOneAtATime");
    }

    internal void DrySocks()
    {
        // A dryer wins over a rack even if the rack is nearer.
        if ((Closest("LaundryDryerFurn") ?? Closest("DryingRack")) is not { } dryer)
            return;
        planObject = dryer;
        Append("PutAwaySocks-Drying");
        // The type is tested first, so the identifier only tells one dryer from another: a rack
        // waits longest, the model called Dryer less, other dryers least.
        Append(dryer.ObjectType == "DryingRack" ? "PutAwaySocks-Drying-LongWait"
            : dryer.Identifier == "Dryer" ? "PutAwaySocks-Drying-MedWait"
            : "PutAwaySocks-Drying-ShortWait");
        Append("MakeFurnitureStatHappens");
        Append("PutAwaySocks-Drying2");
    }

    internal void StoreSocks()
    {
        FurnitureOnMapManager furniture = FurnitureOnMapManager.Instance;
        // The dresser comes first, then an adult bed. With neither, plan 1 replaces the walk, and
        // plan 2 follows in both cases.
        if ((furniture.GetRandomFurnitureOfType("DresserFurn").Ref() ?? furniture.GetRandomFurnitureOfType("AdultBedFurn").Ref()) is { } place)
        {
            planObject = place;
            Append("GoToPlanObject");
        }
        else
        {
            Append("Sub-PuttingAwaySocks-1");
        }

        Append("Sub-PuttingAwaySocks-2");
    }

    /// <summary>
    /// Tells only that such a piece exists, not that it is free or near.
    /// </summary>
    private static bool Stands(string type) => FurnitureOnMapManager.Instance.DoesFurnitureOfTypeExist(type);

    private PlaceableInteractiveObject? Closest(string type) => FurnitureOnMapManager.Instance.FindClosestFurnitureToLocation(Position, type, WholeHouse).Ref();
}
