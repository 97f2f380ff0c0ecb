using System.Numerics;

/// <summary>A page on which a collection sticks its finds: the text asset "page_" and the collection's id.</summary>
/// <param name="Over">Sprite that lies on the finds; empty for none.</param>
/// <param name="Spots">One for each find, in their order.</param>
public sealed record PageDesign(string Sprite, string Over, Vector2 Size, IReadOnlyList<PageSpot> Spots);

/// <param name="At">The middle, from the upper left corner, y down.</param>
/// <param name="Turn">Degrees, clockwise.</param>
public sealed record PageSpot(Vector2 At, float Size, float Turn);
