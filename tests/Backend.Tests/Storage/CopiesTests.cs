namespace Backend.Tests.Storage;

/// <summary>The copy that is offered after damage is the latest one that holds a household.</summary>
public sealed class CopiesTests : BackendTest
{
    private const string Persons = "villagers_000";

    [Fact]
    public void A_household_of_the_first_sitting_comes_back_from_the_copy_made_on_closing()
    {
        PlaySitting("Ann");
        Assert.Equal("Ann", RestoreAfterDamage());
    }

    [Fact]
    public void A_copy_without_a_household_is_not_offered()
    {
        PlaySitting("[]");

        // Earlier versions made such copies.
        string copies = Directory.CreateDirectory(Path.Combine(DataFolder, "copies")).FullName;
        File.Copy(Database, Path.Combine(copies, "player-20310314-110000.db"));
        Assert.Equal(new StorageProblem(StorageTrouble.Damaged), OpenDamaged().Problem);
    }

    [Fact]
    public void A_copy_with_a_date_far_ahead_gives_way_to_later_ones_and_is_pruned()
    {
        Now = Now.AddYears(10);
        PlaySitting("in the future");
        Now = Now.AddYears(-10);
        for (int day = 1; day <= 12; day++)
        {
            Now = Now.AddDays(1);
            PlaySitting($"day {day}");
        }

        Assert.Empty(Directory.GetFiles(Path.Combine(DataFolder, "copies"), "*-2041*"));
        Assert.Equal("day 12", RestoreAfterDamage());
    }

    private void PlaySitting(string persons)
    {
        using EmbeddedBackend backend = OpenLoggedIn();
        Read(backend);
        Write(backend, Persons, persons);
    }

    private EmbeddedBackend OpenDamaged()
    {
        File.WriteAllText(Database, "nonsense");
        EmbeddedBackend backend = Open();
        backend.LoginDevice(Device, "os", "model", create: true, _ => { }, _ => { });
        backend.Pump();
        return backend;
    }

    private string RestoreAfterDamage()
    {
        EmbeddedBackend backend = OpenDamaged();
        backend.RestoreCopy();
        backend.Pump();
        return Read(backend).UserData[Persons];
    }
}
