/*
 * Grows one household, keeps a copy of its data folder, and lets Play put that copy back, damage
 * one field through the backend, start the game and judge what becomes of the people. The seed
 * alone chooses the damage, so a fault can be played again. All runs share one HeadlessGame and
 * the one folder DataFolders.Data, so they must follow one another.
 */
using Backend;
using Engine;
using Harness.Careless;

namespace Harness.Damage;

/// <summary>
/// Starts one grown household again and again, each time with one of its stored fields damaged by chance. Everybody must live on, or the
/// player must be offered a copy.
/// </summary>
public sealed class DamagedHouseholds : IDisposable
{
    /// <summary>
    /// Game seconds: about 200 coarse frames to settle, then about 50 in which no exception may
    /// come.
    /// </summary>
    private const double SecondsToLive = 20, SecondsWithoutErrors = 5, CoarseFrame = 0.1;

    private readonly HeadlessGame _game = new();
    /// <summary>
    /// The undamaged copy lies outside the data folder, because Play deletes that folder.
    /// </summary>
    private readonly string _sound = Directory.CreateTempSubdirectory("hearthvale-sound-").FullName;
    /// <summary>
    /// Names in the undamaged household; their number is what each damaged start is measured
    /// against.
    /// </summary>
    private readonly string[] _people;

    public DamagedHouseholds()
    {
        _game.StartToMenu();
        GrownHousehold.MoveIn(_game);
        _game.Play(10);
        // The names are read while the household is still loaded, and the folder is copied only
        // after the game has quit.
        _people = People();
        _game.Quit();
        Copy(DataFolders.Data, _sound);
    }

    /// <returns>What was damaged, and what came of it. <c>Fault</c> is null if that was right.</returns>
    public (string Damage, string? Fault) Play(int seed)
    {
        // Copying alone would overwrite files but leave behind those that an earlier run added.
        Directory.Delete(DataFolders.Data, recursive: true);
        Copy(_sound, DataFolders.Data);
        // Otherwise Describe would report what the household before this one caused.
        _game.Errors.Clear();
        _game.Exceptions.Clear();
        // This stands outside the try, so a failure to do the damage reaches the caller instead of
        // passing for a fault of the game.
        string damage = Damage(seed);
        string? fault;
        try
        {
            fault = Start();
        }
#pragma warning disable CA1031 // Whatever the damage leads to is what this is about.
        catch (Exception error)
#pragma warning restore CA1031
        {
            fault = error.Message;
        }

        _game.Kill();
        return (damage, fault);
    }

    public void Dispose()
    {
        _game.Dispose();
        Directory.Delete(_sound, recursive: true);
    }

    private static string[] People() =>
        [.. GameSave.Villagers.Select(person => person.name).Concat(GameSave.Pets.Select(pet => pet.Name)).Order()];

    /// <summary>
    /// Changes the stored data while the game isn't running, logged in with the installation's own
    /// id.
    /// </summary>
    private static string Damage(int seed)
    {
        using IBackendClient backend = BackendConnection.Open();
        string told = "";
        backend.LoginDevice(InstallationId.ReadOrCreate(BackendConnection.PlayerFolder), "", "", create: false, static _ => { }, Fail);
        backend.GetPlayerData(PlayerDataParts.UserData, data =>
        {
            (string key, string? value, told) = new RandomDamage(new Random(seed)).Do(data.UserData);
            // Null means that the whole key goes. A value replaced by JSON null arrives as the
            // text "null" and is written.
            if (value is null)
                backend.RemoveUserData([key], static () => { }, Fail);
            else
                backend.WriteUserData(new() { [key] = value }, static () => { }, Fail);
        }, Fail);
        // The write is only requested in the answer to the read, so the requests need several
        // rounds to get through.
        for (int i = 0; i < 4; i++)
            backend.Pump();
        return told;
    }

    /// <summary>
    /// Gives null if the household lives on or a copy is offered, otherwise a description of the
    /// fault.
    /// </summary>
    private string? Start()
    {
        HeadlessGame.AcceptTerms();
        _game.Launch();
        if (!_game.HappensWithin(60, static () => HeadlessGame.IsInMenu || AlertPop.IsShowing()))
            return Describe("The game never got to the menu.");
        // An alert before the menu is right only if it is the one about storage and offers the
        // copy.
        if (!HeadlessGame.IsInMenu)
            return AlertPop.IsShowing("storage") && Sight.Texts().Exists(static text => Sight.Matches(text, "AP_Storage_UseCopy"))
                ? null
                : Describe($"The player is told \"{string.Join(" / ", Sight.Texts())}\"");

        _game.EnterHouse();
        string[] missing = [.. _people.Except(People())];
        // A name may have been damaged itself.
        if (GameSave.Villagers.Count + GameSave.Pets.Count < _people.Length)
            return Describe($"{string.Join(", ", missing)} didn't come back.");

        // Exceptions while the household settles are forgiven; only those that still come
        // afterwards count.
        Live(SecondsToLive);
        _game.Exceptions.Clear();
        Live(SecondsWithoutErrors);
        if (_game.Exceptions.Count > 0)
            return Describe("Errors go on and on.");
        string[] idle = [.. VillagerManager.Instance.VillagersAndPets
            .Where(static one => one.Exists(checkLeftHome: true) && one.IsAlive() && one.GetCurrentPlanId().Length == 0)
            .Select(static one => one.Name)];
        int present = VillagerManager.Instance.VillagersAndPets.Count();
        // One person without a plan passes, since anybody may be between two plans at this moment;
        // two or more don't.
        return idle.Length > 1 || present < _people.Length
            ? Describe($"{present} of {_people.Length} are there, and {string.Join(", ", idle)} only stand there.")
            : null;
    }

    private void Live(double seconds)
    {
        for (double left = seconds; left > 0; left -= CoarseFrame)
            _game.Tick(CoarseFrame);
    }

    /// <summary>
    /// Adds at most six different errors and the first exception, to keep the report short.
    /// </summary>
    private string Describe(string fault) => string.Join("\n  ", [fault, .. _game.Errors.Distinct().Take(6), .. _game.Exceptions.Take(1)]);

    private static void Fail(BackendError error) => throw new InvalidOperationException(error.FullText);

    /// <summary>
    /// Only files are listed, so empty folders aren't carried over.
    /// </summary>
    private static void Copy(string from, string to)
    {
        foreach (string file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            // With from as /a and to as /t, the file /a/b/c goes to /t/b/c.
            string target = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target, overwrite: true);
        }
    }
}
