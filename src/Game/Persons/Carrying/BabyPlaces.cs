using System.Numerics;
using Hearthvale.Character;

/// <summary>Where the babies lie in the same arms, so that all their faces are seen.</summary>
internal static class BabyPlaces
{
    // Less deep than the hands, so that somebody's back still hides them.
    private static readonly Vector3[] s_places = [Vector3.Zero, new(13, -13, -1e-5f), new(-13, -19, -2e-5f)];

    public static Vector3 Find(CarryPoint hands, int number) =>
        hands.Position + s_places[number % s_places.Length] * new Vector3(hands.FlipX ? -1 : 1, 1, 1);
}
