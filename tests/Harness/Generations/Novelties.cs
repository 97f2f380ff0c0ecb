using UI.Store;

namespace Harness.Generations;

/// <summary>
/// What a family meets for the first time, day by day. A day without any is a day on which nobody would have missed the game.
/// </summary>
internal sealed class Novelties(Diary diary)
{
    private readonly HashSet<(string Kind, string What)> _known = [];
    private readonly SortedDictionary<string, int> _today = [];
    private int _day;

    public void Meet(string kind, string what)
    {
        if (_known.Add((kind, what)))
            _today[kind] = _today.GetValueOrDefault(kind) + 1;
    }

    /// <summary>Looks for what is new in the household, and closes the day when it is over.</summary>
    public void Look()
    {
        if (!VillagerManager.IsReady)
            return;
        foreach (string list in GameSave.TodoListCompleted ?? [])
            Meet("to-do lists", list);
        foreach ((string goal, AchievementProgress progress) in GameSave.AchievementProgress ?? [])
            if (progress.completed)
                Meet("goals", goal);
        foreach (IStoreItem room in StoreListing.Items("HomeReno").Concat(StoreListing.Items("H2_Reno")))
            if (RoomManager.IsRoomPurchased(room.Id))
                Meet("rooms", room.Id);
        foreach (CollectionProperties collection in CollectiblesManager.CombinedCollections)
            for (int i = 0; i < CollectiblesManager.GetCollectionCollectibles(collection.name).Count; i++)
                if (CollectiblesManager.IsCollectibleUnlocked(collection.name, i))
                    Meet("finds", $"{collection.name} {i}");
        foreach (Villager one in FamilyPlay.Family)
        {
            Meet("people", $"{one.UniqueId}");
            if (one.CareerType != CareerType.none)
                Meet("promotions", $"{one.CareerType} {one.CareerLevel}");
        }

        if ((int)diary.Day > _day)
            Close();
    }

    private void Close()
    {
        _day++;
        if (_today.Count == 0)
            diary.Blame($"Day {_day} brought nothing new.");
        else
            diary.Note($"day {_day} brought {string.Join(", ", _today.Select(static kind => $"{kind.Value} {kind.Key}"))}");
        _today.Clear();
    }
}
