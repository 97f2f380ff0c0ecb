namespace Hearthvale.Character;

/// <summary>The four ways in which a body can face. South is toward the viewer.</summary>
public enum BodyDirection
{
    SouthWest = 0,
    SouthEast = 1,
    NorthWest = 2,
    NorthEast = 3,
}
