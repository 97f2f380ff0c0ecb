using System.Numerics;
using System.Reflection;
using Engine;
using static Game.Tests.Save.Kills.KilledGame;

namespace Game.Tests.Save.Kills;

/// <summary>Plays without a pause and tells on its output what it holds at each checkpoint, and when that is confirmed.</summary>
internal static class BusyPlay
{
    public static void Run(string folder, int seed)
    {
        using var game = new HeadlessGame(GameSetup.Small with { Folder = folder, Seed = seed });
        EventManager.Save.CheckpointStarting += () =>
        {
            if (game.Backend.IsIdle)
                Tell("confirmed");
            // The checkpoint does so right after this event.
            GameSave.WriteChangedRecords(isThorough: false);
            Tell("checkpoint", InMemory());
        };

        game.StartToMenu();
        Tell("menu");
        EmptyHouse.Enter(GameScenes.GAME);
        game.Play(1);
        GameSave.LoadFurnitureSave();
        var random = new Random(seed);
        while (true)
        {
            for (int action = random.Next(6); action >= 0; action--)
                Act(random);
            game.Play(random.Next(120) / 30.0);
        }
    }

    private static void Act(Random random)
    {
        int number = random.Next(30);
        switch (random.Next(9))
        {
            case 0:
                GameSave.GainCurrency("CN", number + 1, "play");
                break;
            case 1:
                GameSave.UseCurrency("CN", number, "play");
                break;
            case 2 when GameSave.GetCurrency("CN") > 90:
                EventManager.Cloud.OnPurchaseItem(DataStorage.GetStoreItem("BedPineDouble")!.GetStoreItem());
                break;
            case 3:
                GameSave.Villagers.SetObject(new VillagerSave
                {
                    id = number,
                    uniqueId = number,
                    name = $"Peep {random.Next(1000)}",
                    lastProcessed = Clock.UtcNow,
                });
                break;
            case 4:
                GameSave.Villagers.RemoveObjectByKey(number);
                GameSave.RemoveKeyFromSave($"VLikely{number}");
                break;
            case 5:
                GameSave.FurnitureSaveNew.AddObject(
                    new NewCondensedItem("Chair", "Chair", "SE", new Vector3(number, random.Next(100), 0)));
                break;
            case 6:
                GameSave.SendStringToSave($"VLikely{number}", $"{{\"{random.Next(20)}\":1}}");
                break;
            case 7:
                GameSave.TriggerOnce($"Flag{random.Next(500)}");
                break;
            default:
                GameSave.SockPileCount++;
                break;
        }
    }

    private static Moment InMemory()
    {
        FieldInfo field = typeof(SaveController).GetField("saveRecords", BindingFlags.Instance | BindingFlags.NonPublic)!;
        var records = (Dictionary<string, SaveRecord>)field.GetValue(World.Find<SaveController>())!;
        SortedDictionary<string, string> data = new(records.ToDictionary(pair => pair.Key, pair => pair.Value.saveValueAttempt));
        return new Moment(data, GameSave.GetCurrency("CN"), GameSave.GetCurrency("FD"), GameSave.ServerInventory.Count);
    }

    internal sealed record Moment(SortedDictionary<string, string> Data, int Coins, int Food, int Items);
}
