namespace Backend;

/// <summary>
/// The game's interface to its backend. Each request ends in exactly one of its two callbacks, on the thread that calls <see cref="Pump"/>,
/// in the order sent and never synchronously.
/// </summary>
public interface IBackendClient : IDisposable
{
    bool IsLoggedIn { get; }

    /// <summary>
    /// What currently prevents the player's data from being read or written, or null. Requests wait and resume automatically.
    /// </summary>
    StorageProblem? Problem { get; }

    /// <summary>
    /// Another program had replaced or damaged the player's data while the game ran: the file in which what it left is kept. Null if
    /// nothing was found since <see cref="ForgetFoundFile"/>.
    /// </summary>
    string? FoundFile { get; }

    /// <summary>
    /// While true, changes are answered and can be read back, but reach the disk only with the next <see cref="Commit"/>. Logins and the
    /// deletion of a household never wait.
    /// </summary>
    bool DefersCommits { get; set; }

    /// <summary>Whether a change was requested since the last <see cref="Commit"/>.</summary>
    bool NeedsCommit { get; }

    void LoginDevice(string deviceId, string os, string model, bool create, Action<LoginResult> ok, Action<BackendError> fail);

    void LoginSocial(string token, bool create, Action<LoginResult> ok, Action<BackendError> fail);

    void LinkSocial(string token, bool force, Action ok, Action<BackendError> fail);

    void UnlinkSocial(Action ok, Action<BackendError> fail);

    void UnlinkDevice(Action ok, Action<BackendError> fail);

    void GetTime(Action<DateTime> ok, Action<BackendError> fail);

    void GetTitleData(Action<Dictionary<string, string>> ok, Action<BackendError> fail);

    void GetCatalog(string version, Action<List<CatalogItem>> ok, Action<BackendError> fail);

    void GetStore(string version, string storeId, Action<StoreListing> ok, Action<BackendError> fail);

    void GetPlayerData(PlayerDataParts parts, Action<PlayerData> ok, Action<BackendError> fail);

    void RemoveUserData(List<string> keys, Action ok, Action<BackendError> fail);

    void WriteUserData(Dictionary<string, string> data, Action ok, Action<BackendError> fail);

    void ExecuteScript(
        string function,
        object? args,
        RevisionOption option,
        int revision,
        Action<ScriptResult> ok,
        Action<BackendError> fail);

    /// <summary>Stores all changes since the last commit and the checkpoint in one transaction.</summary>
    void Commit(Checkpoint checkpoint, Action ok, Action<BackendError> fail);

    /// <summary>Keeps a saved text that the game can't read in a file of its own, before any later request can overwrite it.</summary>
    void KeepUnreadable(string key, string text);

    /// <summary>
    /// The game can't go on from what is stored. If there is another copy, this reports <see cref="StorageTrouble.Damaged"/>, and
    /// answers once the player has taken the copy; the game then has to log in again.
    /// </summary>
    /// <param name="answer">Gets false at once if there is no other copy.</param>
    void OfferCopy(Action<bool> answer);

    /// <summary>Delivers completed responses. Called once per frame.</summary>
    void Pump();

    /// <summary>The player knows of the <see cref="FoundFile"/>.</summary>
    void ForgetFoundFile();

    /// <summary>The player's answer to <see cref="StorageTrouble.Damaged"/>: continue from the backup that the problem names.</summary>
    void RestoreCopy();

    /// <summary>The player's answer to <see cref="StorageTrouble.Damaged"/>: abandon the old game and start a new one.</summary>
    void StartOver();

    /// <summary>The player's answer to <see cref="StorageTrouble.ClockWasAhead"/>: go back to the household from before.</summary>
    void UndoTimeLeap();

    /// <summary>The player's answer to <see cref="StorageTrouble.ClockWasAhead"/>: the time has passed, and stays ahead.</summary>
    void KeepTimeLeap();
}
