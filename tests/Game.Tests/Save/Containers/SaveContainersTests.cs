/*
 * Tests the lists and dictionaries that split their objects into numbered batches, each stored
 * under a key such as villagers_000. An object's saved index divided by the batch size gives its
 * batch. The containers report changed batches to the SaveController that the constructor sets up;
 * Upload forces them out, Receive collects the texts in _written, and the tests check which keys
 * were written. Loading is tested by building a container from such texts.
 */
using Engine;

namespace Game.Tests.Save.Containers;

public sealed class SaveContainersTests : GameTest
{
    /// <summary>
    /// Holds only what the latest Upload sent, since each one clears it first.
    /// </summary>
    private readonly Dictionary<string, string> _written = [];

    public SaveContainersTests()
    {
        new SceneObject("SaveController").Add<SaveController>();
        EventManager.Save.SaveGameRequest += Receive;
    }

    public override void Dispose()
    {
        EventManager.Save.SaveGameRequest -= Receive;
        base.Dispose();
    }

    [Fact]
    public void A_change_writes_only_its_own_batch()
    {
        // With five to a batch, ids 0 to 4 go to villagers_000 and id 5 to villagers_001.
        var persons = new SaveObjectList<VillagerSave, int>(5, "villagers");
        for (int id = 0; id < 6; id++)
            persons.SetObject(new VillagerSave { id = id });
        Assert.Equal(["villagers_000", "villagers_001"], Upload());

        persons[5]!.energy = 40;
        // Setting the same object again is what reports the changed field.
        persons.SetObject(persons[5]);
        Assert.Equal(["villagers_001"], Upload());
        Assert.Contains("\"energy\":40", _written["villagers_001"]);

        Assert.True(persons.RemoveObjectByKey(5));
        Assert.Equal(["villagers_001"], Upload());
        // An emptied batch is written as an empty list; its key stays.
        Assert.Equal("[]", _written["villagers_001"]);
        Assert.False(persons.RemoveObjectByKey(5));
        Assert.Empty(Upload());
    }

    [Fact]
    public void A_free_slot_is_taken_again()
    {
        var flags = new SaveList<string>(2, "flags", ["a", "b", "c", "b"], newList: false);
        flags.Remove("a");
        // Removing leaves a gap at 0 and the others keep their saved indexes. Moving them up would
        // rewrite later batches as well.
        Assert.Equal((1, 2), (flags.IndexOf("b"), flags.IndexOf("c")));
        // Sends off the removal, so that the next upload shows the effect of Add alone.
        Upload();

        flags.Add("d");
        Assert.Equal(0, flags.IndexOf("d"));
        Assert.Equal(["flags_000"], Upload());
        // The indexer counts positions, not saved indexes. The order is now b, c, b, d with saved
        // indexes 1, 2, 3 and 0, so position 0 is the b saved at 1, and e takes over that index.
        flags[0] = "e";
        Assert.Equal(["e", "c", "b", "d"], flags.GetObjects());
        Assert.Equal("[{\"_i\":0,\"_v\":\"d\"},{\"_i\":1,\"_v\":\"e\"}]", UploadedText("flags_000"));
        Assert.Null(flags[7]);
    }

    [Fact]
    public void Data_of_any_size_survives_a_round_trip()
    {
        var furniture = new SaveObjectList<NewCondensedItem, string>(25, "furnOnMap");
        for (int piece = 0; piece < 1500; piece++)
            furniture.AddObject(new NewCondensedItem($"Chair{piece}", "Chair", "SE", default));
        furniture.RemoveObjectByKey("Chair30");
        Dictionary<string, SaveValue> stored = furniture.FakeSave();
        // 1500 pieces at 25 to a batch make 60 keys. The removed piece leaves a gap in its batch
        // and no key less.
        Assert.Equal(60, stored.Count);

        // Takes away pieces 0 to 24. With Chair30 already gone, 1500 - 1 - 25 = 1474 are left.
        stored.Remove("furnOnMap_000");
        // Begins like the container's own keys but belongs to another name, so it must not be read
        // as a batch.
        stored["furnOnMapOld_000"] = new SaveValue("[]");
        var read = new SaveObjectList<NewCondensedItem, string>(25, "furnOnMap", stored);
        Assert.Equal(1474, read.Count);
        NewCondensedItem last = read[^1]!;
        // The last piece sits at position 1473 but keeps its saved index 1499.
        Assert.Equal(("Chair1499", 1499), (last.ObjId, last.index));
        Assert.Equal(0, read.GetUnusedIndex());
    }

    [Fact]
    public void Duplicate_keys_are_merged_and_saved()
    {
        // Lamp occurs at 0 and at 7, which with a batch size of 5 is once in each batch.
        string[] objects = [.. new[] { ("Lamp", 0), ("Radio", 1), ("Lamp", 7) }
            .Select(saved => new PickupObjectSave { id = saved.Item1, listIndex = saved.Item2 }.ToJson())];
        Dictionary<string, SaveValue> stored = new()
        {
            ["intObjects_000"] = new SaveValue(Newtonsoft.Json.JsonConvert.SerializeObject(objects[..2])),
            ["intObjects_001"] = new SaveValue(Newtonsoft.Json.JsonConvert.SerializeObject(new[] { objects[2], "{}" })),
        };
        var read = new SaveObjectDictionary<string, InteractiveObjectSave>(
            5,
            "intObjects",
            stored,
            InteractiveObjectSave.CreateFromJson);
        Assert.Equal(["Lamp", "Radio"], read.GetObjectKeys());
        Assert.Equal(7, read["Lamp"]!.index);
        // Nothing was changed after loading, so it is the merging and the dropped empty entry that
        // mark both batches for saving.
        Assert.Equal(["intObjects_000", "intObjects_001"], Upload());

        // False because Radio was already there. It is replaced at its index 1, so only the first
        // batch is written.
        Assert.False(read.SetObject(new PickupObjectSave { id = "Radio", used = true }));
        Assert.Equal(["intObjects_000"], Upload());
        // Each object is a JSON text inside a JSON list, hence the escaped quotes.
        Assert.Contains("\\\"used\\\":true", _written["intObjects_000"]);
        Assert.False(read.RemoveObjectByKey("Stove"));
    }

    private string UploadedText(string key)
    {
        Upload();
        return _written[key];
    }

    /// <summary>
    /// Sends what is waiting at once and returns its keys in order. It answers the upload as well,
    /// since the controller would otherwise go on waiting for the response.
    /// </summary>
    private string[] Upload()
    {
        _written.Clear();
        SaveController.ForceSave(saveEvenWhenLocked: true);
        EventManager.Save.OnGameSaved(isResponse: true);
        return [.. _written.Keys.Order(StringComparer.Ordinal)];
    }

    private void Receive(Dictionary<string, SaveValue> data, List<string>? remove)
    {
        foreach ((string key, SaveValue value) in data)
            _written[key] = value.StringValue;
    }
}
