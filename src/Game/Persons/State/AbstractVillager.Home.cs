using Engine;

// Whether it is at home, leaving or living elsewhere.
public abstract partial class AbstractVillager
{
    /// <param name="checkLeftHome">Whether somebody who lives elsewhere counts as gone.</param>
    public bool Exists(bool checkLeftHome) => SaveData is { Exists: true } data && !(checkLeftHome && data.LeftHome);

    public void SetExists(bool exists)
    {
        if (SaveData is { } data)
            data.Exists = exists;
    }

    public bool IsAlive() => SaveData is { Health: > 0 } && GetCurrentPlanId() != "BeingDead";

    /// <summary>On the way out, with the suitcase.</summary>
    public bool LeavingHome() => SaveData?.LeavingHome ?? false;

    /// <summary>At school, at college or in training.</summary>
    public bool LeftHome() => SaveData?.LeftHome ?? false;

    public bool LeftHomeFor(string leftHomeReason) => SaveData is { LeftHome: true } data && data.LeftHomeReason == leftHomeReason;

    public void SetLeftHomeBool(bool value) => SaveData?.LeftHome = value;

    public void SetLeavingHomeBool(bool value) => SaveData?.LeavingHome = value;

    /// <summary>Brings it back home.</summary>
    public void ResetLeftHome()
    {
        if (SaveData is { } data)
        {
            data.LeftHome = false;
            data.LeftHomeReason = "";
        }

        Owner.SetActive(true);
    }

    /// <summary>It has passed the gate and lives elsewhere from now on.</summary>
    public void LeftHouse()
    {
        if (VillagerSelectionAndReportController.SelectedAbstractVillager == this)
            VillagerSelectionAndReportController.SelectedAbstractVillager = null;
        Log.Info("LEFT HOUSE FOR SCHOOL");
        if (SaveData is { } data)
        {
            data.LeftHome = true;
            data.LeavingHome = false;
            data.LeftHomeAge = data.Age;
        }

        Owner.SetActive(false);
    }

    public abstract int YearsAwayFromHome();

    /// <summary>Removes its body from the house.</summary>
    public abstract void UpdateRecordDeath();
}
