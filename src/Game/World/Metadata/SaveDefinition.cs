/// <summary>A board of tiles, each of a named type.</summary>
public sealed class SaveDefinition
{
    public SaveDefinition()
    {
    }

    public SaveDefinition(SaveDefinition other)
        : this(other.Settings, other.TileTypeDefinitions, other.Board)
    {
    }

    /// <summary>Keeps references to its arguments instead of copying them.</summary>
    public SaveDefinition(GridSettingsSave settings, Dictionary<string, Metadata.Metadata> tileTypeDefinitions, List<List<string>> board)
    {
        Settings = settings;
        TileTypeDefinitions = tileTypeDefinitions;
        Board = board;
    }

    public GridSettingsSave Settings { get; set; } = new();

    public Dictionary<string, Metadata.Metadata> TileTypeDefinitions { get; set; } = [];

    /// <summary>Names of tile types by column and row.</summary>
    public List<List<string>> Board { get; set; } = [];

    /// <summary>The board as indices into the tile types; filled by <see cref="Init"/>.</summary>
    public List<List<int>> BoardIndexes { get; set; } = [];

    public Dictionary<string, int> TileIndexes { get; set; } = [];

    public void Init()
    {
        TileIndexes = TileTypeDefinitions.Keys.Select((name, index) => (name, index)).ToDictionary(type => type.name, type => type.index);
        BoardIndexes = [.. Board.Take((int)Settings.GridSize.X).Select(column =>
            column.Take((int)Settings.GridSize.Y).Select(name => TileIndexes[name]).ToList())];
    }
}
