using Newtonsoft.Json.Linq;

namespace Backend.Tests;

/// <summary>A backend in a folder of its own, on a clock that only moves when the test says so.</summary>
public abstract class BackendTest : IDisposable
{
    protected const string Device = "5d0e4c7ab1f94c0f8a0f3b1c6f2e9d84";

    private readonly List<EmbeddedBackend> _opened = [];

    protected BackendTest()
    {
        DataFolder = Path.Combine(Folder, "player");
        Tables.Write(EconomyFolder);
    }

    protected string Folder { get; } = Directory.CreateTempSubdirectory("hearthvale-backend-").FullName;

    protected DateTime Now { get; set; } = new(2031, 3, 14, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>By default unknown, so that <see cref="Now"/> alone tells the time.</summary>
    protected Uptime Uptime { get; set; }

    protected string DataFolder { get; init; }

    protected string Database => Path.Combine(DataFolder, "player.db");

    private string EconomyFolder => Path.Combine(Folder, "tables");

    public virtual void Dispose()
    {
        _opened.ForEach(backend => backend.Dispose());
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>For a backend that does its work in Pump, without a worker thread.</summary>
    protected BackendSettings Settings => new()
    {
        DataFolder = DataFolder,
        EconomyFolder = EconomyFolder,
        UtcNow = () => Now,
        Uptime = () => Uptime,
        UseWorkerThread = false,
    };

    protected EmbeddedBackend Open(int seed = 1) => Open(Settings with { Random = new Random(seed) });

    protected EmbeddedBackend Open(BackendSettings settings)
    {
        var backend = new EmbeddedBackend(settings);
        _opened.Add(backend);
        return backend;
    }

    protected EmbeddedBackend OpenLoggedIn()
    {
        EmbeddedBackend backend = Open();
        LogIn(backend);
        return backend;
    }

    protected static LoginResult LogIn(EmbeddedBackend backend, string device = Device) =>
        Ask<LoginResult>(backend, (ok, fail) => backend.LoginDevice(device, "os", "model", create: true, ok, fail));

    protected static void Write(EmbeddedBackend backend, string key, string value) =>
        Ask(backend, (ok, fail) => backend.WriteUserData(new() { [key] = value }, ok, fail));

    protected static PlayerData Read(EmbeddedBackend backend) => Ask<PlayerData>(backend, (ok, fail) =>
        backend.GetPlayerData(PlayerDataParts.UserData | PlayerDataParts.Inventory | PlayerDataParts.Currencies, ok, fail));

    protected static ScriptResult Run(EmbeddedBackend backend, string function, object? args = null) =>
        Ask<ScriptResult>(backend, (ok, fail) => backend.ExecuteScript(function, args, RevisionOption.Live, -1, ok, fail));

    protected static JObject RunForAnswer(EmbeddedBackend backend, string function, object? args = null)
    {
        ScriptResult result = Run(backend, function, args);
        Assert.Null(result.Error);
        return JObject.Parse(result.FunctionResult!.ToString()!);
    }

    protected static T Ask<T>(EmbeddedBackend backend, Action<Action<T>, Action<BackendError>> request)
    {
        T? answer = default;
        bool isThere = false;
        request(result =>
        {
            answer = result;
            isThere = true;
        }, error => throw new InvalidOperationException(error.FullText));
        backend.Pump();
        Assert.True(isThere, backend.Problem?.ToString());
        return answer!;
    }

    protected static void Ask(EmbeddedBackend backend, Action<Action, Action<BackendError>> request) =>
        Ask<bool>(backend, (ok, fail) => request(() => ok(true), fail));

    protected static BackendError AskForError(EmbeddedBackend backend, Action<Action<BackendError>> request) =>
        Ask<BackendError>(backend, (ok, _) => request(ok));
}
