using static VillagerCareerObject;

// Taking up a career and leaving it.
public partial class VillagerSkills
{
    private const int FirstProgress = 10;

    public CareerType GetCareerType() => AllCareers.Find(career => career.id == careerObject.id)?.careerType ?? CareerType.none;

    public void SetNoCareer() => Take(AllCareers.Find(career => career.name == "none"), NoCareer, 0);

    public void SetSpecificCareer(string career)
    {
        if (AllCareers.Find(one => one.name == career) is { } found)
            Take(found, 0, FirstProgress);
    }

    /// <summary>Picks a random career. The table's first entry is never picked.</summary>
    /// <param name="isCareerChange">Whether to draw once more if the previous career comes up.</param>
    public void Reset(bool isCareerChange)
    {
        List<CareerObject> open = CareerRangeSetup();
        if (open.Count < 2)
            return;
        string before = careerObject.id;
        CareerObject drawn = open[RandomController.GetInt(open.Count, 1)];
        if (isCareerChange && drawn.id == before)
            drawn = open[RandomController.GetInt(open.Count, 1)];
        Take(drawn, 0, FirstProgress);
    }

    /// <summary>The careers that this house has a workplace for.</summary>
    public static List<CareerObject> CareerRangeSetup() =>
        ActiveCareers.FindAll(career => career.careerType != CareerType.workshop || RoomManager.HaveWorkshop());

    public void UpdateSalary()
    {
        if (GetCareerType() != CareerType.none && careerLevel != NoCareer)
            salary = SalaryAt(careerLevel);
    }

    /// <summary>What the career pays at a level. Without a table of salaries, the present one.</summary>
    public int SalaryAt(int level) => careerObject.monthDaysReset is { Length: > 0 } salaries
        ? salaries[Math.Clamp(level, 0, salaries.Length - 1)]
        : salary;

    /// <summary>Refreshes the career from the design data; a career that no longer exists is cleared.</summary>
    public void TakeFromTable()
    {
        // Nobody must lose their work because of a damaged file.
        if (AllCareers.Count == 0)
            return;
        if (AllCareers.Find(career => career.id == careerObject?.id) is { } current)
            careerObject = new CareerSaveObject(current);
        else
            SetNoCareer();
    }

    private void Take(CareerObject? career, int level, int progress)
    {
        careerObject = career is null ? new CareerSaveObject() : new CareerSaveObject(career);
        careerLevel = level;
        careerProgress = progress;
        salary = level == NoCareer ? 0 : careerObject.monthDaysReset?.FirstOrDefault() ?? 0;
    }
}
