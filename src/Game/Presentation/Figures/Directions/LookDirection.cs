namespace Hearthvale.Character;

/// <summary>Where a person's head looks, whatever the body does.</summary>
public enum LookDirection
{
    Northeast = 0,
    Southeast = 1,
    Southwest = 2,
    Northwest = 3,
    SouthSoutheast = 4,
    South = 5,
    SouthSouthwest = 6,
    Up = 7,
    UpNorthEastBlink = 8,
    RandomUpward = 9,
    UpNorthWestBlink = 10,
    Down = 11,
}
