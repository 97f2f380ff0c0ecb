using System.Diagnostics;
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Engine.Window;
using Harness;
using Screens;

namespace Measures;

/// <summary>The tree of a family that has filled it. The yardstick takes about a millisecond, so the limits are 150 and 33 ms.</summary>
internal static class FamilyTreeMeasures
{
    private const int Children = 6, ScrollFrames = 60;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.Create();
        using GameWindow window = GameWindow.Open(new GameOptions(), out string problem) ?? throw new InvalidOperationException(problem);
        game.StartToMenu();
        Ancestors.Add(GameSettings.maxGenerations, Children);
        Residents.Add("Rosa Measured", VillagerGender.female, 30);
        Residents.SkipOpening();
        game.EnterHouse();
        TexturePages.IsImmediate = true;
        AwaitPortraits(game);
        TexturePages.IsImmediate = false;

        // As a player comes back to it. Only the first time counts.
        game.Restart();
        game.EnterHouse();
        game.Play(1);
        double yardstick = Enumerable.Range(0, 41).Select(_ => Yardstick.Time(Yardstick.SortNumbers)).Order().ElementAt(20);
        Yardstick.TidyUp();
        double opening = Yardstick.Time(() =>
        {
            NewMenuController.instance!.openFamilyTreeMenu();
            game.Tick();
        });
        yield return ("Opening a tree of 30 generations with six children / sorting 20,000 numbers", opening / yardstick, 76);

        game.Play(1);
        ScrollView tree = World.Find<FamilyTreeScreen>()!.Owner.GetInChildren<ScrollView>(includeInactive: false)!;
        Yardstick.TidyUp();
        double slowest = Enumerable.Range(1, ScrollFrames).Max(frame => Yardstick.Time(() =>
        {
            tree.NormalisedPosition = new Vector2(0, frame / (float)ScrollFrames);
            game.Tick();
        }));
        yield return ("The slowest frame of scrolling through it in two seconds / sorting 20,000 numbers", slowest / yardstick, 25);
    }

    private static void AwaitPortraits(HeadlessGame game)
    {
        string folder = Path.Combine(DataFolders.Data, "PeepTextures");
        VillagerRecord[] persons = [.. GameSave.FamilyRecords.SelectMany(family => family.Persons())];
        var waited = Stopwatch.StartNew();
        // Asking the cache would load them.
        while (!persons.All(person => File.Exists(Path.Combine(folder, person.textureGuid + ".png"))))
        {
            if (waited.Elapsed > TimeSpan.FromMinutes(1))
                throw new InvalidOperationException("The portraits are missing, so the time says nothing.");
            game.Tick();
        }
    }
}
