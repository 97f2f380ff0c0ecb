using ContentBuilder.Building;
using ContentBuilder.Tables;
using Newtonsoft.Json.Linq;

namespace Content.Tests.Tables;

public sealed class TunedTablesTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("{\"ageSlices\": 4,\n\"ageAdult\": \"old\"}", "Could not convert string to integer: old.")]
    [InlineData("{\"ageSlices\": 4,\n\"ageAdlt\": 18}", "Could not find member 'ageAdlt' on object of type 'AgeData'.")]
    [InlineData("{\n\"ageSlices\": 0}", "\"ageSlices\" must be at least 1")]
    [InlineData("{\"ageSlices\": 4},\n\"FoodClubDiscount\": \"half\"", "\"FoodClubDiscount\" must be a number without quotes")]
    [InlineData("{\"ageSlices\": 4},\n\"RepairCosts\": {\"Plumber\": \"much\"}", "Could not convert string to integer: much.")]
    public void A_mistake_is_reported_with_its_file_and_line(string tuning, string problem)
    {
        const string File = "people.json", Limits = "texts/limits.tsv";
        Directory.CreateDirectory(Path.Combine(_folder, "texts"));
        System.IO.File.Copy(Path.Combine(Repository.Root, "content", Limits), Path.Combine(_folder, Limits));
        System.IO.File.WriteAllText(Path.Combine(_folder, File), $"{{\"AgeData\":\n{tuning}}}");
        var catalog = new TableCatalog(new BuildContext(new ContentFolder(_folder), "tables"));
        foreach ((string key, JToken? value) in catalog.Content.ReadJson(File))
            catalog.AddTitleData(key, value!, File);

        string message = Assert.Throws<ContentException>(() => TitleDataCheck.Run(catalog)).Message;
        Assert.StartsWith($"{File}, line 3: {problem}", message);
    }
}
