using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;
using Hearthvale.Character;
using Hearthvale.Weather;

namespace Game.Tests.Plans;

/// <summary>Two persons in the main house who do what a test wants.</summary>
public sealed class Couple : LivingHouse
{
    public Couple()
        : base(
            1,
            new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc),
            ("Ann Park", VillagerGender.female, 30),
            ("Tom Park", VillagerGender.male, 40))
    {
    }

    public static Villager Ann => People[0];

    public static Villager Tom => People[1];

    public static VillagerPlan Plan(string id, params PlanSteps[] steps) =>
        new() { id = id, requirements = new BehaviorRequirements(), steps = [.. steps] };

    public static PlanSteps Step(string action, PlanStepsData? data = null) =>
        new() { action = action, data = data ?? new PlanStepsData() };

    public static PlanSteps Wait(float seconds) => Step("wait", new PlanStepsData { time = seconds });

    /// <summary>Both stand still on the lawn, in the sun, healthy and neither hungry nor tired, until they get a plan.</summary>
    public void Calm()
    {
        RandomSource.SeedAll(7);
        Complaints.Clear();
        WeatherManager.WeatherCheat = EWeather.Sunny;
        foreach (Villager person in People)
        {
            person.SetIdlePlan(Plan("Rest", Wait(9999)), forgetPlans: true, triggerAbort: true);
            person.SetPosition(new Vector3(2000 + 100 * People.IndexOf(person), 700, 0));
            // Otherwise the next frame would turn them in the direction in which they were just moved.
            person.OldPosition = person.Position;
            ((PeepAnimationController)person.AnimationController).IsSeated = false;
            person.UpdateCurrentNode();
            person.status!.disease = new VillagerDisease();
            person.Health = 50;
            person.Energy = 50;
            person.Hunger = 50;
            person.Happiness = 50;
            person.status.likes = [];
            person.status.dislikes = [];
        }
    }

    /// <summary>Waits as <see cref="LivingHouse.LiveUntil"/> does, but in the long frames of <see cref="LivingHouse.Live"/>.</summary>
    /// <returns>Seconds that it took.</returns>
    public double Until(
        Func<bool> condition, double patience = 300, [CallerArgumentExpression(nameof(condition))] string wanted = "") =>
        Game.PlayUntil(condition, patience, frame: 0.1, wanted);
}
