namespace Metadata;

/// <summary>What a room is for.</summary>
public enum RoomType
{
    None = -1,
    Bathroom = 0,
    Workroom = 1,
    Kitchen = 2,
    Bedroom = 3,
    LivingRoom = 4,
    Hallway = 5,
    Broken = 6,
    Spa = 7,
    Outside = 8,
}
