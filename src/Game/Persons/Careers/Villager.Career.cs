public partial class Villager
{
    private const int SalaryShares = 3;

    public VillagerCareerObject.CareerSaveObject CareerObject => status?.career.careerObject ?? new();

    /// <summary>"Pastry designer" in the player's language.</summary>
    public string Profession => Utils.Localize($"eString_{CareerObject.name}".ToUpperInvariant());

    public CareerLevel CareerLevel
    {
        get => (CareerLevel)(status?.career.careerLevel ?? VillagerSkills.NoCareer);
        set => status!.career.careerLevel = (int)value;
    }

    public CareerType CareerType => status?.career.GetCareerType() ?? CareerType.none;

    public int CareerProgress
    {
        get => status?.career.careerProgress ?? 0;
        set
        {
            if (status is not null)
                status.career.careerProgress = value;
        }
    }

    /// <summary>Coins a day.</summary>
    public int Salary => SalaryShares * (status?.career.salary ?? 0);

    /// <summary>Coins a day after a promotion.</summary>
    public int NextSalary => SalaryShares * (status?.career.SalaryAt((int)CareerLevel + 1) ?? 0);

    /// <summary>The key of what they say if their trade can't be done here, because no workroom stands; else null.</summary>
    public string? WorkroomComplaint =>
        CareerType != CareerType.workshop || !GameController.IsMainHouse() || RoomManager.HaveWorkshop() ? null
        : RoomManager.IsWorkshopOrdered() ? "eSayWorkroomOrdered"
        : "eSayNoWorkroom";

    /// <param name="list">Names of careers, joined by commas.</param>
    public bool HasCareer(string list) => list.Split(',').Contains(CareerObject.name);

    public bool ChanceOfCareerSuccess()
    {
        int roll = RandomController.GetInt(100, 0), below = (int)CareerLevel - 7;
        return below * below * -0.6f + 99 > roll;
    }

    /// <summary>As <see cref="ChanceOfCareerSuccess"/>. Who was put to work owns up to a piece that is spoilt.</summary>
    internal bool FinishesPiece()
    {
        bool isGood = ChanceOfCareerSuccess();
        if (!isGood && IsDoingAsTold)
            Say(Utils.Localize("eSaySpoilt").Replace("[name]", FirstName, StringComparison.Ordinal), "");
        return isGood;
    }

    /// <param name="resetCareer">Whether the new career must differ from the current one.</param>
    public void ResetCareer(bool resetCareer) => status?.career.Reset(resetCareer);
}
