namespace UI.Store;

/// <summary>What the maid and the gardener cost. A worker is "Maid" or "Gardener".</summary>
public static class WorkerContracts
{
    public static int Salary(string worker) => GameSave.TitleFlagInt(worker + "Salary", 0);

    /// <summary>How long one payment lasts.</summary>
    public static int Hours(string worker) => GameSave.TitleFlagInt("HoursBefore" + worker, 24);

    /// <returns>Null unless the item is a salary.</returns>
    public static int? SalaryOf(IStoreItem item) => item.Id switch
    {
        "MaidSalary" => Salary("Maid"),
        "GardenerSalary" => Salary("Gardener"),
        "EmployeeSalary" => Salary("Maid") + Salary("Gardener"),
        _ => null,
    };
}
