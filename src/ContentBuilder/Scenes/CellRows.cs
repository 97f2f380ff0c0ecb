extern alias Game;

using ContentBuilder.Building;
using ContentBuilder.Tables;
using Game::TileMap;

namespace ContentBuilder.Scenes;

/// <summary>Part of a map as text: one letter per cell, the top row first. Trailing empty cells are omitted.</summary>
/// <param name="Column">The column of the bottom left cell; <paramref name="Row"/> is its row.</param>
internal sealed record CellRows(int Column, int Row, string[] Rows)
{
    public int Width => Rows.Max(row => row.Length);

    public IEnumerable<(int X, int Y, char Letter)> Cells()
    {
        for (int i = 0; i < Rows.Length; i++)
            for (int x = 0; x < Rows[i].Length; x++)
                if (Rows[i][x] != '.')
                    yield return (Column + x, Row + Rows.Length - 1 - i, Rows[i][x]);
    }
}

/// <summary>What the letters of maps mean.</summary>
internal sealed class CellLetters
{
    private const string File = "scenes/letters.tsv";

    private readonly Dictionary<char, FMapContent> _contents = [];

    public CellLetters(ContentFolder content)
    {
        foreach (SheetRow row in Sheet.Read(content, File, ["letter", "material", "blocked", "cost"]).Rows)
        {
            if (row["letter"].Length != 1)
                throw row.Fault($"\"{row["letter"]}\" is not one letter");
            if (!Enum.TryParse<FMapMaterial>(row.Text("material"), out Game::TileMap.FMapMaterial material))
                throw row.Fault($"there is no material \"{row["material"]}\"");
            _contents[row["letter"][0]] = new FMapContent
            {
                Material = material,
                Blocking = row.Flag("blocked") ? FMapBlock.Blocked : FMapBlock.Walkable,
                MoveCost = (byte)row.Int("cost", 0),
            };
        }
    }

    public FMapContent Read(char letter, string file) =>
        _contents.GetValueOrDefault(letter)
        ?? throw new ContentException(file, "", $"the map has the letter \"{letter}\", but {File} doesn't explain it");
}
