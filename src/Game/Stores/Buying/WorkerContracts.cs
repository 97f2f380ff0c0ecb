namespace UI.Store;

/// <summary>What the maid and the gardener cost. A worker is "Maid" or "Gardener".</summary>
public static class WorkerContracts
{
    public static int Salary(string worker) => GameSave.TitleFlagInt(worker + "Salary", 0);

    /// <summary>How long one payment lasts in this house.</summary>
    public static int Hours(string worker)
    {
        if (!GameController.IsSecondHouse())
            return GameSave.TitleFlagInt("HoursBefore" + worker, 24);
        House2Info.WorkerData resort = House2Info.GetWorkerData();
        return worker == "Maid" ? resort.maidHours : resort.gardenerHours;
    }

    /// <returns>Null unless the item is a salary.</returns>
    public static int? SalaryOf(IStoreItem item) => item.Id switch
    {
        "MaidSalary" => Salary("Maid"),
        "GardenerSalary" => Salary("Gardener"),
        "EmployeeSalary" => Salary("Maid") + Salary("Gardener"),
        _ => null,
    };
}
