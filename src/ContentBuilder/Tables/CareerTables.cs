namespace ContentBuilder.Tables;

/// <summary>Careers with their pay, and the fame they bring to a family.</summary>
internal static class CareerTables
{
    private static readonly string[] s_groups = ["Kitchen", "Office", "WorkShop"];

    private static readonly int[] s_heritageFame = [3, 5, 7];

    private static readonly string[] s_curves = ["uncertain", "difficultStart", "moneyMaker", "badJob", "entrepeneur", "typical", "gamble"];

    private sealed record Career(SheetRow Row, int Number, string Id, string Group, int Curve, int[] Pay)
    {
        /// <summary>One event spells its career in lower case; text lookup ignores case.</summary>
        public string PaidAs => Id == "Blacksmith" ? "blacksmith" : Id;
    }

    public static void Read(TableCatalog catalog)
    {
        var pay = catalog.Read("pay.tsv", ["pay", "curve", .. Enumerable.Range(1, 8).Select(level => $"{level}")])
            .Rows.ToDictionary(row => row.Text("pay"));
        Sheet sheet = catalog.Read("careers.tsv", "number", "id", "group", "pay", "title", "fame");
        Career[] careers = sheet.Rows.Select(row => ReadCareer(row, pay)).ToArray();
        var numbers = new HashSet<int>();
        foreach (Career career in careers)
        {
            if (!numbers.Add(career.Number))
                throw career.Row.Fault($"number {career.Number} is taken");
            catalog.Define("career", career.Id);
            string title = career.Row.Text("title");
            catalog.AddText("ESTRING_" + career.Id.ToUpperInvariant(), title, career.Row);
            catalog.AddText(career.Id, title, career.Row);
            catalog.AddText($"Achievement{career.Id}FameTitle", title, career.Row);
            catalog.AddText($"Achievement{career.Id}FameDesc", career.Row.Text("fame"), career.Row);
        }

        catalog.AddTitleData("CareerObjectData", new { careerData = careers.Select(PayRecord).Prepend(s_noCareer) }, sheet.File);
        catalog.AddTitleData(
            "CareerData",
            new { Name = "HeritageData", Categories = s_groups.Select((group, i) => FameGroup(group, i + 1, careers)) },
            sheet.File);
        catalog.AddTitleData("HeritageGoalsData", new { Goals = HeritageGoals(careers) }, sheet.File);
    }

    /// <summary>Goals for fame in each career, listed after the other goals.</summary>
    public static IEnumerable<object> Goals(TableCatalog catalog) =>
        catalog.Read("careers.tsv", "number", "id", "group", "pay", "title", "fame").Rows
            .Select(row => GoalTables.Goal(row["id"] + "Fame", 3, "120", "fame", isEvent: false));

    private static Career ReadCareer(SheetRow row, Dictionary<string, SheetRow> pay)
    {
        if (!pay.TryGetValue(row.Text("pay"), out SheetRow? curve))
            throw row.Fault($"there is no pay \"{row["pay"]}\"; it can be {string.Join(", ", pay.Keys)}");

        // Neighbouring careers pay a little more or less, so that switching careers is a real choice.
        int number = row.Int("number");
        double share = 1 + (number % 5 - 2) * 0.03;
        int[] salaries = Enumerable.Range(1, 8).Select(level => 5 * (int)Math.Round(curve.Int($"{level}") * share / 5)).ToArray();
        return new Career(row, number, row.Text("id"), s_groups[row.Choice("group", s_groups)], curve.Choice("curve", s_curves), salaries);
    }

    private static readonly object s_noCareer = new
    {
        id = "-1",
        name = "none",
        villagerType = 0,
        careerType = 0,
        careerCurveType = 5,
        monthDaysReset = Array.Empty<int>(),
        available = true,
    };

    private static object PayRecord(Career career) => new
    {
        id = $"{career.Number}",
        name = career.PaidAs,
        villagerType = 0,
        careerType = Array.IndexOf(s_groups, career.Group) + 1,
        careerCurveType = career.Curve,
        monthDaysReset = career.Pay,
        available = true,
    };

    private static object FameGroup(string group, int number, Career[] careers) => new
    {
        Name = group,
        ID = $"{number}",
        Careers = careers.Where(career => career.Group == group)
            .Select(career => new
            {
                Rank = 0,
                MinimumRank = 0,
                CategoryName = group,
                ID = $"{career.Number}",
                career.Id,
                Fame = 0,
                SuccessChance = 0,
            })
            .Select(record => new
            {
                record.Rank,
                record.MinimumRank,
                record.CategoryName,
                record.ID,
                Name = record.Id,
                record.Fame,
                record.SuccessChance,
            }),
    };

    /// <summary>Three for each group, and one for every eighth career.</summary>
    private static IEnumerable<object> HeritageGoals(Career[] careers) =>
        s_groups.SelectMany(group => s_heritageFame.Select(fame => HeritageGoal($"{group}Fame{fame}", fame, group, "")))
            .Concat(careers.Where(career => career.Number % 8 == 5)
                .Select(career => HeritageGoal(career.Id + "Master", 5, career.Group, $"{career.Number}")));

    private static object HeritageGoal(string name, int fame, string category, string career) =>
        new { Name = name, FameRequirement = fame, Category = category, CareerID = career, Unlocked = false };
}
