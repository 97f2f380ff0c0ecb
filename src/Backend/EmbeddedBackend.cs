/*
 * Answers the game's client calls from a local database and a folder of economy data. A request
 * method only hands a closure to Send; it runs when the request is served and returns a second
 * closure, which Pump runs to deliver the result. Player data is reached through InTransaction,
 * which supplies the store and the logged-in player and refuses if there is none. Refusals are
 * thrown as BackendException and end in the fail callback, whereas the errors of a script come
 * back through ok, inside its ScriptResult.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Backend;

/// <summary>The backend inside the game's own process, over one database file.</summary>
public sealed partial class EmbeddedBackend : IBackendClient
{
    private const int MaxKeysPerRequest = 10;

    private readonly BackendSettings _settings;
    private readonly Economy _economy;
    private readonly PlayerDatabase _database;

    // Accessed only by the worker.
    private string? _player;

    public EmbeddedBackend(BackendSettings settings)
    {
        _settings = settings;
        _economy = new Economy(settings.EconomyFolder, settings.Report);
        _database = new PlayerDatabase(settings.DataFolder, settings.UtcNow);
        // Comes last, because the worker uses the settings, the economy and the database as soon
        // as it serves a request.
        _worker = settings.UseWorkerThread ? StartWorker() : null;
    }

    /// <summary>
    /// Changed inside answers, so on the thread that calls Pump and just before the callback;
    /// _player has changed earlier, while the request was served.
    /// </summary>
    public bool IsLoggedIn { get; private set; }

    public FaultSwitches Faults { get; } = new();

    public void GetTitleData(Action<Dictionary<string, string>> ok, Action<BackendError> fail) =>
        Send(RequestKind.TitleData, fail, () =>
        {
            // A copy, so that the caller may change it without touching the economy's own data.
            Dictionary<string, string> data = new(_economy.TitleData, StringComparer.Ordinal);
            return () => ok(data);
        });

    public void GetCatalog(string version, Action<List<CatalogItem>> ok, Action<BackendError> fail) =>
        Send(RequestKind.Catalog, fail, () =>
        {
            // Another version gets an empty list, not an error.
            List<CatalogItem> items = version == _economy.CatalogVersion ? [.. _economy.Catalog] : [];
            return () => ok(items);
        });

    public void GetStore(string version, string storeId, Action<StoreListing> ok, Action<BackendError> fail) =>
        Send(RequestKind.Store, fail, () =>
        {
            StoreListing store = _economy.FindStore(storeId)
                ?? throw new BackendException(BackendErrorCode.NoSuchStore, $"There is no store {storeId}");
            return () => ok(store);
        });

    public void GetPlayerData(PlayerDataParts parts, Action<PlayerData> ok, Action<BackendError> fail) =>
        Send(new Request(RequestKind.PlayerData, () =>
        {
            // Reads through InTransaction too, because that repeats the deferred statements first;
            // otherwise changes that were answered but not committed would be missing. Parts that
            // weren't asked for come back empty, not null.
            PlayerData data = InTransaction((store, player) => new PlayerData
            {
                UserData = parts.HasFlag(PlayerDataParts.UserData) ? store.UserData(player) : [],
                Inventory = parts.HasFlag(PlayerDataParts.Inventory) ? store.Items(player, _settings.UtcNow()) : [],
                Currencies = parts.HasFlag(PlayerDataParts.Currencies) ? store.Balances(player) : [],
            });
            return () => ok(data);
        }, fail)
        {
            // The game may now migrate the whole save to a newer format.
            Afterwards = parts.HasFlag(PlayerDataParts.UserData) ? () => _database.Copy(now: true) : null,
        });

    public void RemoveUserData(List<string> keys, Action ok, Action<BackendError> fail)
    {
        // Copied now, because the work runs later and the caller may have changed the list by
        // then.
        string[] removed = [.. keys];
        Send(RequestKind.RemoveUserData, fail, () =>
        {
            // Checked while serving, not on the call, so that the refusal arrives through fail in
            // its turn: 10 keys pass, 11 don't.
            CheckCount(removed.Length);
            InTransaction((store, player) =>
            {
                foreach (string key in removed)
                    store.RemoveUserData(player, key);
                return true;
            });
            return ok;
        });
    }

    public void WriteUserData(Dictionary<string, string> data, Action ok, Action<BackendError> fail)
    {
        KeyValuePair<string, string>[] written = [.. data];
        Send(RequestKind.WriteUserData, fail, () =>
        {
            CheckCount(written.Length);
            InTransaction((store, player) =>
            {
                foreach ((string key, string value) in written)
                    store.WriteUserData(player, key, value);
                return true;
            });
            return ok;
        });
    }

    public void ExecuteScript(
        string function,
        object? args,
        RevisionOption option,
        int revision,
        Action<ScriptResult> ok,
        Action<BackendError> fail)
    {
        // Serialised now, because the game may keep changing the object that it passed.
        JToken? parameter = args is null ? null : JToken.FromObject(args, JsonSerializer.CreateDefault());
        Send(RequestKind.Script, fail, () =>
        {
            ScriptResult result = RunScript(function, parameter);
            return () =>
            {
                // Done before ok, so that the callback already sees the logged-out state.
                IsLoggedIn &= function != "DeletePlayerAccount";
                ok(result);
            };
        });
    }

    private ScriptResult RunScript(string function, JToken? parameter)
    {
        if (!CloudScripts.Exists(function))
            return new ScriptResult(function, null, new ScriptError("CloudScriptNotFound", $"No function named {function}", ""), []);

        try
        {
            // A script that throws leaves InTransaction before its changes are deferred or
            // committed, so nothing of it remains. Deletions are committed at once, even while
            // other commits are deferred.
            object? result = InTransaction(
                (store, player) =>
                    CloudScripts.Run(function, new ScriptCall(store, player, parameter, _economy, _settings.UtcNow(), _settings.Random)),
                commitsNow: CloudScripts.IsDeletion(function));
            // Only after the transaction has succeeded, because this clears _player and then asks,
            // in a transaction of its own, whether any account is left.
            if (function == "DeletePlayerAccount")
                ForgetAccount();
            return new ScriptResult(function, result, null, []);
        }
        catch (Exception error) when (error is ScriptFailure or JsonException or InvalidCastException
            or FormatException or ArgumentException or OverflowException)
        {
            // Only a ScriptFailure brings its own code. Exceptions that aren't listed above, such
            // as those of SQLite, pass on to TryServe, which may retry the whole request.
            string code = (error as ScriptFailure)?.Error ?? "ScriptException";
            return new ScriptResult(function, null, new ScriptError(code, error.Message, error.StackTrace ?? ""), []);
        }
    }

    private static void CheckCount(int keys)
    {
        if (keys > MaxKeysPerRequest)
            throw new BackendException(BackendErrorCode.TooManyKeys, $"{keys} keys in one request, {MaxKeysPerRequest} are allowed");
    }
}
