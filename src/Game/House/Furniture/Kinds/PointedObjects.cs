using System.Numerics;

/// <summary>An artwork, with the points from which people view it.</summary>
public sealed class ArtworkInterObject : PlaceableInteractiveObject
{
    public List<Vector2> artLocPoints = [];

    internal override void TakePoints(IReadOnlyDictionary<string, IReadOnlyList<Vector2>> points) => artLocPoints = Take(points, "art");
}

public sealed class CarouselInterObject : PlaceableIntObjectAgeGatePlan
{
    public List<Vector2> horsePoints = [];

    internal override void TakePoints(IReadOnlyDictionary<string, IReadOnlyList<Vector2>> points) => horsePoints = Take(points, "horses");
}

public sealed class PetDishesInterObject : PlaceableInteractiveObject
{
    public List<Vector2> waterBowl = [], foodBowl = [];

    internal override void TakePoints(IReadOnlyDictionary<string, IReadOnlyList<Vector2>> points)
    {
        waterBowl = Take(points, "water");
        foodBowl = Take(points, "food");
    }
}

public sealed class PingPongInterObject : PlaceableIntObjectAgeGatePlan
{
    public List<Vector2> sideOnePoints = [], sideTwoPoints = [];

    internal override void TakePoints(IReadOnlyDictionary<string, IReadOnlyList<Vector2>> points)
    {
        sideOnePoints = Take(points, "sideOne");
        sideTwoPoints = Take(points, "sideTwo");
    }
}
