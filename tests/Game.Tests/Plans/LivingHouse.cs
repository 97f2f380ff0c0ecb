using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;

namespace Game.Tests.Plans;

/// <summary>The main house as players get it, with a household that lives as fast as the machine allows.</summary>
public class LivingHouse : IDisposable
{
    private readonly Dictionary<string, int> _ages = [];

    /// <param name="morning">When the household moves in, by the house's own clock.</param>
    public LivingHouse(int seed, DateTime morning, params (string Name, VillagerGender Gender, int Years)[] persons)
    {
        Game = new HeadlessGame(new GameSetup { Seed = seed, Start = morning });
        Game.StartToMenu();
        foreach ((string name, VillagerGender gender, int years) in persons)
        {
            Residents.Add(name, gender, years);
            _ages[name.Split(' ')[0]] = years;
        }

        Residents.SkipOpening();
        GoHome();
    }

    public static List<Villager> People => VillagerManager.Instance.villagers;

    public HeadlessGame Game { get; }

    public DateTime Now => Game.Time.UtcNow;

    public List<string> Complaints => Game.Errors;

    /// <param name="step">
    /// Seconds between two frames; nobody walks further than a cell in one, so above 0.15 people are slower than in play.
    /// </param>
    public void Live(double seconds, double step = 0.1)
    {
        for (; seconds > 0; seconds -= step)
            Game.Tick(step);
    }

    /// <inheritdoc cref="HeadlessGame.PlayUntil"/>
    public double LiveUntil(Func<bool> condition, double seconds, [CallerArgumentExpression(nameof(condition))] string wanted = "") =>
        Game.PlayUntil(condition, seconds, wanted: wanted);

    /// <summary>Lets the clocks run on while nobody looks.</summary>
    public void Skip(TimeSpan time)
    {
        Game.Time.Advance(time.TotalSeconds);
        Live(5);
    }

    /// <summary>Ends the game without a last upload and starts it again, as far as the menu.</summary>
    public void Crash()
    {
        int seed = RandomController.GetInt(int.MaxValue, 0);
        Game.Restart();
        RandomSource.SeedAll(seed);
    }

    /// <summary>From the menu into the house.</summary>
    public void GoHome()
    {
        Game.EnterHouse();
        // Nobody looks.
        EngineObject.DestroyNow(World.Find<DepthSorter>());
    }

    public static void Lift(Villager person) => person.CanDrag(new SceneObject("Hand").Add<GameInputControl>());

    /// <summary>Lifts somebody and moves them until the hand aims at the place.</summary>
    public static void Hold(Villager person, Vector2 over)
    {
        Lift(person);
        person.SetPosition(new Vector3(over, 0) - VillagerSelectionAndReportController.DragOffset);
    }

    public static void Drop(Villager person, Vector2 on)
    {
        Hold(person, on);
        person.StopDrag();
    }

    /// <returns>What the player is told from now on, by everybody or by one of them.</returns>
    public static List<string> Listen(Villager? to = null)
    {
        List<string> said = [];
        EventManager.Game.DealerSay += report =>
        {
            if (to is null || report.id == to.Identifier)
                said.Add(report.message);
        };
        return said;
    }

    /// <summary>What a player does now and then: buys food and medicine. Nobody grows older meanwhile, so that all stay.</summary>
    public void Provide()
    {
        GameSave.SetCurrency("FD", 5000);
        foreach (Villager person in People.Where(person => person.status is not null && _ages.ContainsKey(person.FirstName)))
        {
            person.status!.age = person.status.lastAgeProcessed = _ages[person.FirstName] * VillagerInfo.GetAgeData().ageSlices;
            person.status.disease = new VillagerDisease();
            person.status.health = 90;
        }
    }

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }
}
