namespace Backend;

/// <summary>
/// The game's road to its backend. Each request ends in exactly one of its two callbacks, on the thread that calls
/// <see cref="Pump"/>, in the order sent and never inside the call that asked.
/// </summary>
public interface IBackendClient : IDisposable
{
    bool IsLoggedIn { get; }

    /// <summary>What keeps the player's data from being read or written just now. Requests wait and go on by themselves.</summary>
    StorageProblem? Problem { get; }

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

    void GetProfile(string playerId, Action<List<PlayerLocation>> ok, Action<BackendError> fail);

    void RemoveUserData(List<string> keys, Action ok, Action<BackendError> fail);

    void WriteUserData(Dictionary<string, string> data, Action ok, Action<BackendError> fail);

    void ExecuteScript(string function, object? args, RevisionOption option, int revision, Action<ScriptResult> ok, Action<BackendError> fail);

    /// <summary>Delivers finished answers. Called once per frame.</summary>
    void Pump();

    /// <summary>The player's answer to <see cref="StorageTrouble.Damaged"/>: go on with the copy that the problem names.</summary>
    void RestoreCopy();

    /// <summary>The player's answer to <see cref="StorageTrouble.Damaged"/>: give the old game up and begin anew.</summary>
    void StartOver();
}
