using System.Diagnostics;
using Engine;
using Harness;

namespace Measures;

/// <summary>A large household in its house, as far as the game's own logic goes.</summary>
internal static class HouseholdMeasures
{
    private const int Persons = 20, Pets = 10;

    /// <summary>One choice is too short to be timed.</summary>
    private const int Choices = 20;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.Create();
        Enter(game);

        Yardstick.WarmUp(Choose);
        yield return ($"{Choices} choices among all plans / sorting 20,000 numbers", Yardstick.Ratio(Choose, Yardstick.SortNumbers), 2.1);

        yield return ("Return after 30 hours / sorting 20,000 numbers",
            Yardstick.Ratio(() => Return(game), Yardstick.SortNumbers, pairs: 9),
            80);
    }

    private static void Choose()
    {
        Villager person = VillagerManager.Instance.villagers[0];
        for (int i = 0; i < Choices; i++)
        {
            person.ForgetPlans(triggerAbort: true, ignoreCarrying: false, clearCurrentOject: true, hasNewPlan: false);
            person.DecideWhatToDo("");
        }
    }

    /// <returns>How long the first frame takes, which lives through what was missed.</returns>
    private static double Return(HeadlessGame game)
    {
        AbstractVillager[] all = [.. VillagerManager.Instance.villagers, .. VillagerManager.Instance.Pets];
        int[] ages = Array.ConvertAll(all, one => one.Age);
        GameSave.SetCurrency("FD", 5000);
        GameSave.SetCurrency("PF", 5000);
        game.Time.Advance(TimeSpan.FromHours(30).TotalSeconds);
        double time = Yardstick.Seconds(game.Tick) * Stopwatch.Frequency;
        for (int i = 0; i < all.Length; i++)
        {
            if (all[i].Age == ages[i] || !all[i].IsAlive())
                throw new InvalidOperationException("Not everybody lived through the absence, so its time says nothing.");
            // They start the next absence as they did this one.
            all[i].IncrementAge(ages[i] - all[i].Age);
            all[i].SetAgesChecked(ages[i]);
            all[i].Health = 90;
            all[i].Hunger = 10;
            all[i].Energy = 90;
            (all[i] as Villager)?.status!.disease.Set(new VillagerDisease());
            (all[i] as Pet)?.SetIsSick(isSick: false);
        }

        return time;
    }

    internal static void Enter(HeadlessGame game)
    {
        game.StartToMenu();
        for (int i = 0; i < Persons; i++)
            Residents.Add($"Person{i} Measured", i % 2 == 0 ? VillagerGender.female : VillagerGender.male, 20 + i);
        for (int i = 0; i < Pets; i++)
            GameSave.Pets.SetObject(new PetSave(PetType.Cat, "Tabby"));
        Residents.SkipOpening();
        game.EnterHouse();
        // Pictures are measured elsewhere.
        EngineObject.DestroyNow(World.Find<DepthSorter>());
        game.Play(10);
        if (VillagerManager.Instance.villagers.Count != Persons || VillagerManager.Instance.Pets.Count != Pets)
            throw new InvalidOperationException("The household didn't move in, so its time says nothing.");
    }
}
