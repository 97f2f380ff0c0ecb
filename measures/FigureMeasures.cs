using System.Collections;
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Window;
using Hearthvale.Character;

namespace Measures;

/// <summary>The yardstick takes about 1.1 ms on a quiet machine.</summary>
internal static class FigureMeasures
{
    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        LoadFigures();
        PeepAnimationController[] walkers = [.. Enumerable.Range(0, 30).Select(MakeWalker)];
        var list = new DrawList();
        for (int i = 0; i < 60; i++)
            World.Tick(1 / 30f);
        yield return ("30 moving figures, posed and laid out for drawing / sorting 20,000 numbers",
            Yardstick.Ratio(() => Frame(walkers, list), Yardstick.SortNumbers),
            1.1);
        World.Clear();

        using var window = GameWindow.Open(new GameOptions(), out string problem);
        if (window is null)
            throw new InvalidOperationException(problem);
        CapturePeepToTexture camera = MakeWalker(0).Transform.Parent!.Owner.GetInChildren<CapturePeepToTexture>()!;
        World.Tick(1 / 30f);
        // The file is written aside, so there need not be one.
        yield return ("a portrait / sorting 20,000 numbers",
            Yardstick.Ratio(() => camera.DumpTexture("/dev/null/portrait.png"), Yardstick.SortNumbers), 1.8);
        World.Clear();
    }

    private static void Frame(PeepAnimationController[] walkers, DrawList list)
    {
        World.Tick(1 / 30f);
        list.Clear();
        foreach (PeepAnimationController walker in walkers)
            walker.Skeleton.Draw(list, Matrix3x2.Identity);
    }

    private static PeepAnimationController MakeWalker(int number)
    {
        PeepAnimationController rig = CharacterFigures.AddPeep(new SceneObject("walker").Transform, (VillagerGender)(number % 2));
        rig.Owner.Get<PeepAppearanceController>()!.SetSkin(number + 1, number + 1, number / 30f, VillagerGender.none);
        rig.SetDirection(new Vector2(number % 2 * 2 - 1, number % 3 - 1));
        rig.Speed = 0.5f;
        return rig;
    }

    private static void LoadFigures()
    {
        Finish(AssetBundleManager._DownloadPathAssetBundle());
        Finish(AssetBundleManager._DownloadAssetBundle("Persons"));
    }

    private static void Finish(IEnumerator steps)
    {
        while (steps.MoveNext())
        {
        }
    }
}
