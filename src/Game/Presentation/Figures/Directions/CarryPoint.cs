using System.Numerics;

namespace Hearthvale.Character;

/// <summary>The placement of a carried item in the current frame.</summary>
/// <param name="Position">Relative to the person; z puts the item in front of or behind the body.</param>
/// <param name="FlipX">The person is drawn mirrored.</param>
public readonly record struct CarryPoint(Vector3 Position, Quaternion Rotation, bool FlipX);
