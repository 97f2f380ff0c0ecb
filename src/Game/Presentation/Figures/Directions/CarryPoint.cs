using System.Numerics;

namespace Hearthvale.Character;

/// <summary>Where a thing lies that a person holds, in this frame.</summary>
/// <param name="Position">Seen from the person; z puts the thing before or behind the body.</param>
/// <param name="FlipX">The person is drawn mirrored.</param>
public readonly record struct CarryPoint(Vector3 Position, Quaternion Rotation, bool FlipX);
