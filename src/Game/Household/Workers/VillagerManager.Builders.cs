/// <content>Builders come when a room is ordered, and go when it is finished or given up.</content>
public partial class VillagerManager
{
    public void RemoveTempWorkersSpecificRoom(string roomSet)
    {
    }

    /// <param name="roomNumber">A substring of the ids of the plans to stop.</param>
    public void StopConstruction(string roomNumber)
    {
    }
}
