namespace Heritage;

/// <summary>The names in the career table. One after the other they run from "None" to "MaxCareer", numbered from -1.</summary>
public static class CategorizedCareerNames
{
    public static List<string> GetKitchenCareerNames() => ["None", .. NamesOf(CareerCategory.Kitchen)];

    public static List<string> GetOfficeCareersNames() => [.. NamesOf(CareerCategory.Office)];

    public static List<string> GetWorkshopCareersNames() => [.. NamesOf(CareerCategory.Workshop), "MaxCareer"];

    private static IEnumerable<string> NamesOf(string category) =>
        HeritageDataManager.Instance.GetListCareers(category).Select(career => career.Name).OfType<string>();
}
