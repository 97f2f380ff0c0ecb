using Engine;
using Game.Tests.Household;

namespace Game.Tests.Plans;

/// <summary>The main house as players get it, with a household that lives as fast as the machine allows.</summary>
public class LivingHouse : ContentTest
{
    private readonly Dictionary<string, int> _ages = [];

    /// <param name="morning">When the household moves in, by the house's own clock.</param>
    public LivingHouse(int seed, DateTime morning, params (string Name, VillagerGender Gender, int Years)[] persons) : base(seed, morning)
    {
        MoveIn(persons);
        GoHome();
    }

    public static List<Villager> People => VillagerManager.Instance.villagers;

    public DateTime Now => Time.UtcNow;

    public List<string> Complaints => Errors;

    /// <param name="step">Seconds between two frames; nobody walks further than a cell in one, so above 0.15 people are slower than in play.</param>
    public void Live(double seconds, double step = 0.1)
    {
        for (; seconds > 0; seconds -= step)
        {
            Time.Advance(step);
            World.Tick((float)step);
        }
    }

    /// <returns>Whether it came true within the time.</returns>
    public bool LiveUntil(Func<bool> condition, double seconds) => PlayUntil(condition, seconds);

    /// <summary>Lets the clocks run on while nobody looks.</summary>
    public void Skip(TimeSpan time)
    {
        Time.Advance(time.TotalSeconds);
        Live(5);
    }

    /// <summary>Ends the game without a last upload and starts it again, as far as the menu.</summary>
    public void Crash()
    {
        int seed = RandomController.GetInt(int.MaxValue, 0);
        Restart();
        Replay(seed);
    }

    /// <summary>From the menu into the house.</summary>
    public void GoHome()
    {
        Play(3);
        GameControlAccess.GotoGame();
        Assert.True(PlayUntil(() => GameController.Ready, 60), string.Join("\n", Failures));
        // Nobody looks.
        EngineObject.DestroyNow(World.Find<DepthSorter>());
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

    private void MoveIn((string Name, VillagerGender Gender, int Years)[] persons)
    {
        foreach ((string name, VillagerGender gender, int years) in persons)
        {
            var person = new VillagerSave(name, gender, years);
            if (years > VillagerInfo.GetAgeData().ageUntilLeaveHome)
                person.career.Reset(isCareerChange: false);
            else
                person.career.SetNoCareer();
            person.InitStats();
            GameSave.Villagers.SetObject(person);
            _ages[person.FirstName] = years;
        }

        // New households get furniture; this one is spared the intro and the card of its founder.
        GameSave.isNew = false;
        GameSave.IsNewVillage = true;
        FurnitureOnMapManager.OnFurnitureOnMapLoaded += static () => GameSave.IsNewVillage = false;
    }
}
