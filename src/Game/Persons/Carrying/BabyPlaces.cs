using System.Numerics;
using Hearthvale.Character;

/// <summary>Where the babies lie in the same arms, so that all their faces are seen.</summary>
internal static class BabyPlaces
{
    // Less deep than the hands, so that somebody's back still hides them.
    private static readonly Vector3[] s_places = [Vector3.Zero, new(13, -13, -1e-5f), new(-13, -19, -2e-5f)];

    // The hands of somebody who lies are beside the bed.
    private static readonly Vector3 s_toChest = new(16, -4, 0);

    public static Vector3 Find(CarryPoint hands, int number, bool isLying = false) =>
        hands.Position
        + (s_places[number % s_places.Length] + (isLying ? s_toChest : Vector3.Zero)) * new Vector3(hands.FlipX ? -1 : 1, 1, 1);
}
