using Engine;

public partial class Pet
{
    /// <summary>Starts leaving for day care; <see cref="AbstractVillager.LeftHouse"/> ends it.</summary>
    /// <param name="reason">"PetDayCareShortTerm" or "PetDayCareLongTerm".</param>
    public void SetLeftHome(string reason)
    {
        if (reason is not ("PetDayCareShortTerm" or "PetDayCareLongTerm"))
        {
            Log.Error($"Unrecognized left for home reason: {reason}");
            return;
        }

        // The dead stay for their burial.
        if (!IsAlive())
            return;
        DataStorage.ClearEmailPhoneEvents();
        StartPlan("LeavingHouseForPetDayCare");
        RoomOccupants.StopUsing([this], room: null);
        _status.LeftHomeReason = reason;
        _status.LeavingHome = true;
        _status.LeftHomeAge = Age;
        if (VillagerSelectionAndReportController.SelectedPet == this)
            VillagerSelectionAndReportController.SelectedPet = null;
    }
}
