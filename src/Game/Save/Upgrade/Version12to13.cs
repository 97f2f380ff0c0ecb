using Newtonsoft.Json.Linq;

/// <summary>
/// Moves placed furniture from a dictionary to a list. Each piece keeps its slot, so that an interrupted upgrade can rerun on a mix of old
/// and new batches.
/// </summary>
internal sealed class Version12to13 : BaseUpgrade
{
    private const string Prefix = "furnOnMap";
    private const int PiecesPerBatch = 25;

    public override int Version => 12;

    public override bool DoUpgrade(Dictionary<string, SaveValue> data)
    {
        string[] keys = [.. SaveBatches.KeysIn(data, Prefix)];
        if (keys.Length == 0)
            return true;

        List<NewCondensedItem> pieces = Place(
            keys.SelectMany(key => data[key].GetRecord<JArray>(key) ?? []).Select(ReadPiece).OfType<NewCondensedItem>());
        foreach (string key in keys)
        {
            data.Remove(key);
            SaveController.RemoveKey(key);
        }

        foreach ((string key, SaveValue batch) in new SaveObjectList<NewCondensedItem, string>(
            PiecesPerBatch,
            Prefix,
            pieces,
            newList: false).FakeSave())
            Write(data, key, batch);
        SaveController.ForceSave();
        return true;
    }

    /// <summary>Older batches hold the pieces as JSON strings.</summary>
    private static NewCondensedItem? ReadPiece(JToken piece)
    {
        if (piece.Type != JTokenType.String)
            return TolerantJson.Read("A piece of furniture", piece, typeof(NewCondensedItem)) as NewCondensedItem;

        return CondensedItem.CreateFromJson((string)piece!) is { } old
            ? new NewCondensedItem(old.ObjId ?? "", old.Type ?? "", old.Direction ?? "", old.Location) { listIndex = old.listIndex }
            : null;
    }

    private static List<NewCondensedItem> Place(IEnumerable<NewCondensedItem> pieces)
    {
        SortedDictionary<int, NewCondensedItem> placed = [];
        List<NewCondensedItem> homeless = [];
        foreach (NewCondensedItem piece in pieces)
        {
            if (piece.index < 0 || !placed.TryAdd(piece.index, piece))
                homeless.Add(piece);
        }

        foreach (NewCondensedItem piece in homeless)
        {
            piece.SetIndex(placed.Keys.LastOrDefault(-1) + 1);
            placed.Add(piece.index, piece);
        }

        return [.. placed.Values];
    }
}
