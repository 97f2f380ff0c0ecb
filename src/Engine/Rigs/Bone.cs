using System.Numerics;

namespace Engine.Rigs;

/// <summary>A joint of a skeleton.</summary>
/// <param name="Parent">Index of the parent bone; -1 for a root. Parents come first.</param>
/// <param name="Front">Its pivot in the front view, in world units from the point between the feet.</param>
/// <param name="Back">The same in the back view.</param>
/// <param name="Axis">
/// Direction of its own x axis in degrees: a bone along the neck has 90, so a negative y scale mirrors it sideways.
/// </param>
/// <param name="IsLeg">Swings less under a long skirt.</param>
public sealed record Bone(string Name, int Parent, Vector2 Front, Vector2 Back, float Axis = 0, bool IsLeg = false)
{
    public Vector2 PivotOn(Side side) => side == Side.Front ? Front : Back;
}
