public static partial class Requirements
{
    private static IEnumerable<Requirement> House()
    {
        yield return Named("Requires Object  ", "reqObject", required => required.reqObject, HasObject);
        yield return Named("Requires Reno  ", "renovation", required => required.renoReq, (_, room) => RoomManager.IsRoomActive(room));
        yield return Named("Requires Upgrade  ", "reqUpgrade", required => required.reqUpgrade, (_, item) =>
            GameSave.IsServerInventoryItemAcquired(item));
        yield return Named("Requires ", "", required => required.reqPlan, (_, plan) => GameSave.SelectedPlan == plan);
        yield return Named("Requires Other Peep Doing ", "", required => required.reqOtherVillagerDoing, (_, plan) => IsAnybodyDoing(plan));
        yield return Named("Requires Weather  ", "weatherReq", required => required.weatherReq, (_, weather) =>
            WeatherManager.WeatherMatchesString(weather));
        yield return Named("Requires Not Weather  ", "notWeatherReq", required => required.notWeatherReq,
            (_, weather) => !WeatherManager.WeatherMatchesString(weather));
        yield return Named(
            "Requires Active Prop  ",
            "propActivatedReq",
            required => required.propActivatedReq,
            (_, prop) => global::House.PropIsActive(prop));
        yield return Named("Requires Not Active Prop  ", "propDeactivatedReq", required => required.propDeactivatedReq,
            (_, prop) => !global::House.PropIsActive(prop));
        yield return Place("Requires Empty Seat  ", "emptyRoomReq", required => required.emptyRoomReq, isFree: true);
        yield return Place("Requires Not Empty Seat  ", "occupiedRoomReq", required => required.occupiedRoomReq, isFree: false);
        yield return Named("Requires No One Doing  ", "notDoingReq", required => required.notDoingReq,
            (_, plans) => !Array.Exists(plans.Split(','), IsAnybodyDoing));
    }

    private static IEnumerable<Requirement> Furnishing()
    {
        yield return Furnished(
            "Requires Permission For Kids Bed : ",
            "reqPermissionToUseKidbed",
            required => required.reqPermissionToUseKidbed,
            person => person is not Villager villager || villager.OKToUseKidBed());
        yield return Furnished("Requires Bed : ", "reqBed", required => required.reqBed, _ =>
            FurnitureOnMapManager.Instance.CountBeds() > 0);
        yield return Furnished("Requires Workroom : ", "reqWorkroom", required => required.reqWorkroom,
            person =>
                person is not Villager villager || RoomManager.instance?.FindWorkRoom("workStation1Object", villager, null) != null);
    }

    private static Requirement Place(string label, string logName, Func<BehaviorRequirements, string> place, bool isFree) =>
        Named(label, logName, place, (person, room) =>
            VillagerManager.Instance.IsRoomEmpty(room, person.Identifier) == isFree) with
        { TakesPlace = true };

    private static Requirement Furnished(
        string label,
        string logName,
        Func<BehaviorRequirements, bool> isSet,
        Func<AbstractVillager, bool> holds) =>
        Flag(label, logName, isSet, holds) with { IsPersonal = true, Logged = null };

    /// <summary>Whether the household has a type or an item. In bad weather, people must find one under a roof.</summary>
    private static bool HasObject(AbstractVillager person, string name)
    {
        FurnitureOnMapManager furniture = FurnitureOnMapManager.Instance;
        if (!furniture.DoesFurnitureOfTypeExist(name) && !furniture.HasFurniture(name))
            return false;
        return person is not Villager || !WeatherManager.IsBad
            || furniture.GetAllFurniture().Any(piece =>
                (piece.ObjectType == name || piece.identifier == name) && !Shelter.IsExposed(piece));
    }

    /// <param name="plan">Or a <see cref="PlanType"/>.</param>
    private static bool IsAnybodyDoing(string plan) => Enum.TryParse(plan, out PlanType type)
        ? VillagerManager.Instance.villagers.Exists(person => person.IsHere() && person.IsDoingPlanOfType(type))
        : VillagerManager.Instance.GetVillagerDoing(plan, includeTempWorkers: false, isRandom: false, default) != null;
}
