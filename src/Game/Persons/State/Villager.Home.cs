using Engine;

public partial class Villager
{
    /// <summary>Starts leaving the house; <see cref="AbstractVillager.LeftHouse"/> ends it.</summary>
    /// <param name="leftHomeReason">"College", "Apprenticeship", "ShortTermBoardingSchool" or "LongTermBoardingSchool".</param>
    public void SetLeftHome(string leftHomeReason)
    {
        // The dead stay for their burial.
        if (status is null || !IsAlive())
            return;
        DataStorage.ClearEmailPhoneEvents();
        Log.Info($"villager left home {FirstName}");
        StartPlan(leftHomeReason == "Apprenticeship" ? "LeavingHouseForApprenticeship" : "LeavingHouseForSchool");
        status.leavingHome = true;
        status.leftHomeReason = leftHomeReason;
        status.leftHomeAge = status.age;
        if (leftHomeReason == "College")
            status.career.Reset(isCareerChange: false);
        if (VillagerSelectionAndReportController.SelectedVillager == this)
            VillagerSelectionAndReportController.SelectedVillager = null;
    }

    public override int YearsAwayFromHome() =>
        status is { leftHome: true } ? Math.Max(1, _ageData.YearsOf(status.age - status.leftHomeAge)) : 0;
}
