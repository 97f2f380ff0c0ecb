using Engine;

namespace Game.Tests.Save.Kills;

/// <summary>A real kill hits one moment; this looks at what a kill would leave after each frame.</summary>
public sealed class PairTests
{
    public static TheoryData<string> Names => [.. Pairs.All.Select(pair => pair.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Both_halves_reach_the_disk_in_the_same_commit(string name)
    {
        Pair pair = Pairs.Named(name);
        using var player = new Player(pair.Setup);
        StoredState before = pair.GetReady(player);
        DiskWatcher disk = new SceneObject("disk").Add<DiskWatcher>();
        World.Keep(disk.Owner);
        disk.Folder = player.Game.Folder;

        pair.Play(player);
        player.Wait(Pair.SecondsWatched);

        List<StoredChange> changes = [.. disk.States.Select(state => new StoredChange(before, state))];
        changes.ForEach(pair.Check);
        Assert.True(pair.First(changes[^1]), $"Nothing of {name} was stored");
    }

    private sealed class DiskWatcher : Component
    {
        private byte[] _database = [];

        public string Folder { get; set; } = "";

        public List<StoredState> States { get; } = [];

        protected override void OnFrame()
        {
            byte[] database = File.ReadAllBytes(Path.Combine(BackendConnection.PlayerFolder, "player.db"));
            if (!database.AsSpan().SequenceEqual(_database))
                States.Add(StoredState.Read(Folder));
            _database = database;
        }
    }
}
