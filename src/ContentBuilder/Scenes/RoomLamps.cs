extern alias Game;

using System.Numerics;
using ContentBuilder.Building;
using Game::Hearthvale.House;
using LightDesign = Game::LightDesign;

namespace ContentBuilder.Scenes;

/// <summary>
/// Hangs lamps so that a room is lit up to its corners, and some light falls out of it. Decks get weaker ones: between lit rooms their
/// dark boards would look like a hole.
/// </summary>
internal static class RoomLamps
{
    private const string Colour = "#FFE3A8";

    /// <summary>World units between two lamps, and how far each shines.</summary>
    private const float Spacing = 190, Radius = 345, DeckRadius = 240;

    /// <summary>High enough to reach the walls.</summary>
    private const float Height = 56;

    public static IEnumerable<LightDesign> For(SceneRoom room)
    {
        RoomFile file = room.File;
        bool isDeck = file.Look == "deck";
        if (file.Walls.Length == 0 && !isDeck)
            yield break;
        if (file.LightSwitch.Length > 0 && !Enum.IsDefined(typeof(LightSourceSwitch), file.LightSwitch))
            throw new ContentException(room.FileName, "\"lightSwitch\"", $"there is no switch \"{file.LightSwitch}\"");
        Vector2[] area = [.. file.Area.Select(corner => new Vector2(corner[0], corner[1]))];
        Vector2 north = area[0], southEast = area[1] - north, southWest = area[3] - north;
        int columns = Count(southEast), rows = Count(southWest);
        for (int i = 0; i < columns; i++)
            for (int j = 0; j < rows; j++)
                yield return Lamp(north + southEast * ((i + .5f) / columns) + southWest * ((j + .5f) / rows));
        // Corners beyond the first four form a bay.
        if (area.Length > 4)
            yield return Lamp(area[4..].Aggregate(Vector2.Add) / (area.Length - 4));

        LightDesign Lamp(Vector2 at) => isDeck
            ? new(at, 0, DeckRadius, Colour)
            : new(at, Height, Radius, Colour, file.LightSwitch);
    }

    private static int Count(Vector2 side) => Math.Max(1, (int)MathF.Round(MathF.Abs(side.X) / Spacing));
}
