namespace Game.Tests.DesignData;

/// <summary>A slip of a designer costs one table, and the log names it.</summary>
public sealed class BrokenTablesTests : GameTest
{
    private readonly string _tables = Directory.CreateTempSubdirectory("hearthvale-tables-").FullName;

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_tables, recursive: true);
    }

    [Theory]
    [InlineData("catalogue.json")]
    [InlineData("stores.json")]
    [InlineData("title-data/UsedPlayfabStores.json")]
    [InlineData("title-data/LoopEnergy.json")]
    public void The_game_opens_without_a_broken_table(string table)
    {
        Break(table);

        Game.StartToMenu();

        Assert.Contains(Errors, error => error.Contains(Path.GetFileNameWithoutExtension(table), StringComparison.Ordinal));
    }

    [Fact]
    public void The_house_runs_without_the_tables_of_finds_trash_sets_and_draws()
    {
        string[] tables = ["CollectionsTitleData", "GarbageDefaults", "FurnitureSets", "LottoPoolData", "RafflePool"];
        Break([.. tables.Select(table => $"title-data/{table}.json")]);

        Game.StartToMenu();
        Residents.Add("Ann Park", VillagerGender.female, 30);
        Residents.SkipOpening();
        Game.EnterHouse();
        Game.Play(3);
        CollectiblesManager.SpawnRandomCollectibleCheat();
        NewMenuController.instance!.openCollectionMenu();
        FurnitureSetsMenu.Show();
        RaffleSystem.PopupRaffleInfo("RaffleTicket1");
        Game.Play(1);

        Assert.Empty(Game.Exceptions);
        Assert.True(CollectiblesManager.HasLoaded);
        Assert.True(LottoManager.LacksPrizes("Gambling"));
        Assert.False(LottoManager.LacksPrizes("PremiumGambling"));
    }

    [Fact]
    public void A_family_survives_a_start_without_the_tables_of_ages_and_careers()
    {
        HeadlessGame.UseContent(HeadlessGame.ContentFolder);
        Game.StartToMenu();
        Residents.Add("Ann Park", VillagerGender.female, 30);
        Residents.Add("Lea Park", VillagerGender.female, 8);
        Residents.SkipOpening();
        Game.EnterHouse();
        Game.Play(60);
        string[] before = Describe();

        Game.Quit();
        Break("title-data/AgeData.json", "title-data/CareerObjectData.json");
        Game.StartToMenu();
        Game.EnterHouse();
        Game.Play(3);

        Assert.Equal(before, Describe());

        static string[] Describe() => [.. GameSave.Villagers.Select(one =>
            $"{one.name} {one.age} {one.leftHome} {one.career.careerObject.name} {one.career.salary}")];
    }

    private void Break(params string[] tables)
    {
        string built = Path.Combine(HeadlessGame.ContentFolder, "tables");
        foreach (string file in Directory.EnumerateFiles(built, "*.json", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(_tables, Path.GetRelativePath(built, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        foreach (string broken in tables.Select(table => Path.Combine(_tables, table)))
            File.WriteAllText(broken, File.ReadAllText(broken)[..^1]);
        HeadlessGame.UseContent(HeadlessGame.ContentFolder);
        BackendConnection.EconomyFolder = _tables;
    }
}
