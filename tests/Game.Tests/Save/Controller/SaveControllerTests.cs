/*
 * Checks when the SaveController uploads, what it sends and how it copes with locks and failures.
 * Receive takes each upload from the event and keeps it in _sent; Answer then stores or rejects it
 * and tells the controller. Until Answer is called the upload counts as under way, and Receive
 * fails the test if another one arrives. Time passes only through Play, so the waits can be
 * checked to a tenth of a second.
 */
using Engine;

namespace Game.Tests.Save.Controller;

/// <summary>The test takes the place of the backend client and answers uploads when it likes.</summary>
public sealed class SaveControllerTests : GameTest
{
    /// <summary>
    /// What a backend would have after the uploads answered with success.
    /// </summary>
    private readonly Dictionary<string, string> _stored = [];
    /// <summary>
    /// One entry for each upload, with its keys sorted and joined by commas.
    /// </summary>
    private readonly List<string> _uploads = [];
    /// <summary>
    /// Null while no upload waits for an answer.
    /// </summary>
    private Dictionary<string, string>? _sent;
    private List<string> _removed = [];

    public SaveControllerTests()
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
    public void Uploads_send_ten_keys_at_a_time_and_the_rest_five_seconds_after_the_response()
    {
        // Two digits make the order of the texts that of the numbers.
        for (int key = 0; key < 12; key++)
            Write($"{key:D2}", 1);
        SaveController.SaveGame();
        Play(5.1);
        Assert.Equal(["00,01,02,03,04,05,06,07,08,09"], _uploads);

        // Key 00 is already under way with its old value, so it has to be sent a second time along
        // with 10 and 11.
        Write("00", 2);
        // More than five seconds without an answer must bring no second upload, because the wait
        // starts at the response: 4.9 seconds after it is too early, 5.1 is enough.
        Play(8);
        Answer(isStored: true);
        Play(4.9);
        Assert.Single(_uploads);
        Play(0.2);
        Assert.Equal("00,10,11", _uploads[1]);
    }

    [Fact]
    public void Changes_upload_automatically_after_half_a_minute_and_loaded_values_never()
    {
        EventManager.Load.OnGameFirstLoad(new() { ["loaded"] = new SaveValue(7) }, null);
        // The value equals the loaded one, so it is no change and nothing is sent in 40 seconds.
        Write("loaded", 7);
        Play(40);
        Assert.Empty(_uploads);

        Write("loaded", 8);
        // The half minute has already gone by without an upload, so a real change goes out almost
        // at once.
        Play(0.1);
        Assert.Equal(["loaded"], _uploads);
    }

    [Fact]
    public void A_lock_holds_back_all_but_the_most_urgent_upload()
    {
        SaveController.LockSave("time_warp");
        // The same reason counts once, so the single UnlockSave below is enough to release it.
        SaveController.LockSave("time_warp");
        Assert.Equal("1 time_warp", SaveController.LockReason());
        Write("a", 1);
        SaveController.ForceSave();
        Play(60);
        Assert.Empty(_uploads);
        SaveController.ForceSave(saveEvenWhenLocked: true);
        // No time has to pass: this upload is sent within the call.
        Assert.Equal(["a"], _uploads);
        Answer(isStored: true);

        Write("b", 1);
        SaveController.SaveGame();
        // The request made under the lock is not lost; it is carried out after the release.
        SaveController.UnlockSave("time_warp");
        Play(5.1);
        Assert.Equal(["a", "b"], _uploads);
    }

    [Fact]
    public void The_newest_state_is_stored_despite_failed_uploads()
    {
        for (int seed = 0; seed < 40; seed++)
        {
            var random = new Random(seed);
            // Starts empty for each seed while _stored goes on, so the steps have to touch all 25
            // keys. With far fewer steps a key of the previous seed could be left over.
            Dictionary<string, string> written = [];
            for (int step = 0; step < 400; step++)
            {
                string key = $"{random.Next(25)}";
                switch (random.Next(10))
                {
                    case < 5:
                        written[key] = $"{random.Next(4)}";
                        SaveController.AddKeyToSave(key, written[key]);
                        break;
                    case < 7:
                        written.Remove(key);
                        SaveController.RemoveKey(key);
                        break;
                    case < 8:
                        SaveController.ForceSave();
                        break;
                    default:
                        // Two answers in three are successes. An answer with no upload under way
                        // does nothing.
                        Answer(random.Next(3) > 0);
                        break;
                }
            }

            // Removals travel only with a write.
            for (int last = 0; last < 12; last++)
            {
                // Each round frees the controller and then sends up to ten waiting keys and
                // removals. Twelve rounds are enough for the 26 keys there can be.
                Answer(isStored: true);
                // The text differs in each round, because writing an equal value would not count
                // as a change and would send nothing.
                SaveController.AddKeyToSave("last", written["last"] = $"{seed}-{last}");
                SaveController.ForceSave();
            }

            Answer(isStored: true);
            Assert.Equal(written.OrderBy(pair => pair.Key), _stored.OrderBy(pair => pair.Key));
        }
    }

    private static void Write(string key, int value) => GameSave.SendIntToSave(key, value);

    private void Receive(Dictionary<string, SaveValue> data, List<string>? remove)
    {
        Assert.Null(_sent);
        // Writes and removals are limited to ten each, not to ten together.
        Assert.True(data.Count <= 10 && remove!.Count <= 10);
        _uploads.Add(string.Join(',', data.Keys.Order(StringComparer.Ordinal)));
        _sent = data.ToDictionary(pair => pair.Key, pair => pair.Value.StringValue);
        _removed = [.. remove!];
    }

    private void Answer(bool isStored)
    {
        if (_sent is not { } sent)
            return;

        // Cleared before the controller hears of the result, so that an upload it starts in
        // response is not taken for a second one under way.
        _sent = null;
        if (!isStored)
        {
            EventManager.Save.OnGameSaveFailed();
            return;
        }

        // Removals come before writes, so a key in both lists ends up stored.
        _removed.ForEach(key => _stored.Remove(key));
        foreach ((string key, string value) in sent)
            _stored[key] = value;
        EventManager.Save.OnGameSaved(isResponse: true);
    }
}
