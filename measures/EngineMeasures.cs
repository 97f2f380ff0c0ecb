using System.Collections;
using Engine;

namespace Measures;

internal static class EngineMeasures
{
    private const int Many = 3000;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        for (int i = 0; i < Many; i++)
            new SceneObject("busy").Add<Counter>();
        for (int i = 0; i < Many; i++)
        {
            Idle counter = new SceneObject("routine").Add<Idle>();
            counter.StartRoutine(Forever());
        }

        yield return ("a frame of 3,000 components and 3,000 routines / sorting 20,000 numbers",
            Yardstick.Ratio(() => World.Tick(1 / 30f), Yardstick.SortNumbers), 0.3);
        World.Clear();
    }

    private static IEnumerator Forever()
    {
        while (true)
            yield return null;
    }

    private sealed class Counter : Component
    {
        private int _frames;

        protected override void OnFrame() => _frames++;
    }

    private sealed class Idle : Component;
}
