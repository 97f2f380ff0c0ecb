namespace Hearthvale.Character;

/// <summary>The four directions a body can face. South is toward the viewer.</summary>
public enum BodyDirection
{
    SouthWest = 0,
    SouthEast = 1,
    NorthWest = 2,
    NorthEast = 3,
}
