using Engine;
public static partial class Requirements
{
    private static IEnumerable<Requirement> House()
    {
        yield return Named("Requires Object  ", "reqObject", required => required.reqObject, (_, name) => HasObject(name));
        yield return Named("Requires Reno  ", "renovation", required => required.renoReq, (_, room) => RoomManager.IsRoomActive(room));
        yield return Named("Requires Upgrade  ", "reqUpgrade", required => required.reqUpgrade, (_, item) => GameSave.IsServerInventoryItemAcquired(item));
        yield return Named("Requires ", "", required => required.reqPlan, (_, plan) => GameSave.SelectedPlan == plan);
        yield return Named("Requires Other Peep Doing ", "", required => required.reqOtherVillagerDoing, (_, plan) => IsAnybodyDoing(plan));
        yield return Named("Requires Weather  ", "weatherReq", required => required.weatherReq, (_, weather) => WeatherManager.WeatherMatchesString(weather));
        yield return Named("Requires Not Weather  ", "notWeatherReq", required => required.notWeatherReq,
            (_, weather) => !WeatherManager.WeatherMatchesString(weather));
        yield return Named("Requires Active Prop  ", "propActivatedReq", required => required.propActivatedReq, (_, prop) => global::House.PropIsActive(prop));
        yield return Named("Requires Not Active Prop  ", "propDeactivatedReq", required => required.propDeactivatedReq,
            (_, prop) => !global::House.PropIsActive(prop));
        yield return Named("Requires No One Doing  ", "notDoingReq", required => required.notDoingReq, (_, plan) => !IsAnybodyDoing(plan));
    }

    /// <summary>Last, because asking for a place may take it.</summary>
    private static IEnumerable<Requirement> Places()
    {
        yield return Personal("Requires Permission For Kids Bed : ", "reqPermissionToUseKidbed", required => required.reqPermissionToUseKidbed,
            person => person.OKToUseKidBed());
        yield return Flag("Requires Bed : ", "reqBed", required => required.reqBed, _ => FurnitureOnMapManager.Instance.CountBeds() > 0);
        yield return Named("Requires Empty Seat  ", "emptyRoomReq", required => required.emptyRoomReq,
            (person, room) => VillagerManager.Instance.IsRoomEmpty(room, person.Identifier));
        yield return Named("Requires Not Empty Seat  ", "occupiedRoomReq", required => required.occupiedRoomReq,
            (person, room) => !VillagerManager.Instance.IsRoomEmpty(room, person.Identifier));
        yield return Personal("Requires Workroom : ", "reqWorkroom", required => required.reqWorkroom,
            person => RoomManager.instance.Ref()?.FindWorkRoom("workStation1Object", person, null) != null);
    }

    private static bool HasObject(string name) =>
        FurnitureOnMapManager.Instance.DoesFurnitureOfTypeExist(name) || FurnitureOnMapManager.Instance.HasFurniture(name);

    private static bool IsAnybodyDoing(string plan) => VillagerManager.Instance.GetVillagerDoing(plan, false, false, default) != null;
}
