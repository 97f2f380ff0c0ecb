using System.Numerics;

/// <summary>The album page of a collection: the text asset "page_" plus the collection id.</summary>
/// <param name="Over">Sprite drawn over the collectibles; may be empty.</param>
/// <param name="Spots">One per collectible, in order.</param>
public sealed record PageDesign(string Sprite, string Over, Vector2 Size, IReadOnlyList<PageSpot> Spots);

/// <param name="At">The middle, from the upper left corner, y down.</param>
/// <param name="Turn">Degrees, clockwise.</param>
public sealed record PageSpot(Vector2 At, float Size, float Turn);
