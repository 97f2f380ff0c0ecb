/*
 * Numbers a tile's looks in pairs; LawnGrowth compares and increments them, so their order and
 * values must hold.
 */
namespace Hearthvale.GardenAndLawn;

#pragma warning disable CA1028 // The save keeps thousands of them, so they are small.
public enum TileState : byte
#pragma warning restore CA1028
{
    Seeded = 0,
    Seeded2 = 1,
    GreenShort = 2,
    GreenShort2 = 3,
    GreenMedium = 4,
    GreenMedium2 = 5,
    GreenLong = 6,
    GreenLong2 = 7,
    Brown = 8,
    Brown2 = 9,
    Empty = 10,
}
