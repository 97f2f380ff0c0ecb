using System.Numerics;
using Engine;

/// <summary>A climbing frame with a slide, for children.</summary>
public sealed class PlayStructureInterObject : PlaceableIntObjectAgeGatePlan
{
    public SceneObject? slideTop, slideBottom, ladderTop, ladderBottom;

    internal override void TakePoints(IReadOnlyDictionary<string, IReadOnlyList<Vector2>> points)
    {
        slideTop = Mark("slideTop");
        slideBottom = Mark("slideBottom");
        ladderTop = Mark("ladderTop");
        ladderBottom = Mark("ladderBottom");

        SceneObject Mark(string name)
        {
            var mark = new SceneObject(name, Transform);
            if (Take(points, name) is [var at, ..])
                mark.Transform.LocalPosition = new Vector3(at, 0);
            return mark;
        }
    }
}
