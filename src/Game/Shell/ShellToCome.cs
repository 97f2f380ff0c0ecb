// Stands in for the shell until it is here; whoever brings it deletes this file.
#pragma warning disable
using Engine;

public abstract class GameScreen : Component
{
    public abstract GameScenes GameScene { get; }
}

public partial class LoadingControl : GameScreen
{
    public override GameScenes GameScene => GameScenes.LOADING;
}

public partial class GameSystem : Component
{
    public static GameScreen? ActiveGameControl => null;
    public static DateTime GetRealServerDateTime() => BaseClientPlugin.GetUTCTime();
    public static DateTime GetGameDateTime() => GetRealServerDateTime() is var now && now.Ticks > GameSave.UserPauseTime.Ticks ? now - GameSave.UserPauseTime : default;
    public static void InputLock() { }
    public static void InputUnlock() { }
    public static void ResetProfile(bool forced) { }
}

public partial class GameControlAccess : Component
{
    public static void ResetGame() { }
}

public partial class GameController : GameScreen
{
    public override GameScenes GameScene => GameScenes.GAME;
    public static bool Exists() => false;
    public static bool IsMainHouse() => GameSystem.ActiveGameControl?.GameScene is not (GameScenes.FAMILYTRIP or GameScenes.HOUSE2);
    public static bool IsOwnedHouse() => GameSystem.ActiveGameControl?.GameScene != GameScenes.FAMILYTRIP;
    public static bool IsSecondHouse() => GameSystem.ActiveGameControl?.GameScene == GameScenes.HOUSE2;
}

public partial class FamilyTripController : GameScreen
{
    public static FamilyTripController Instance { get; private set; } = null!;
    public override GameScenes GameScene => GameScenes.FAMILYTRIP;
}

public partial class MultiProgressTracker
{
    private int total, started, finished;
    public string CurrentJob { get; set; } = "";
    public void Start() { }
    public void SetupNewQueries(int count) => total += count;
    public void StartQuery(int count) => started += count;
    public void FinishQuery(int count)
    {
        if (total < 1)
            return;
        finished += count;
        if (finished >= total)
            total = started = finished = 0;
    }
}

public partial class AlertPop : Component
{
    public static bool Exists() => false;
    public static void Show(string id, string title, string message, string[]? buttons, Action<string, int>? onClose, bool priority, int width) { }
    public static void ShowAlert(string id, string title, string message, Action<string, int>? onClose, bool priority, int width, bool showBG) { }
    public static void ShowBlocker(string id, string title, string message, Action<string, int>? onClose, bool priority, int width) { }
    public static void Hide(string id) { }
}

public static partial class AdPop
{
    public static void Hide() { }
}

public sealed record MachineSettings
{
    public static MachineSettings Current { get; } = new();
    public string StorePage { get; init; } = "";
}

public static class WebLink
{
    public static void Open(string address) { }
}

public partial class FacebookController : Component
{
    public static bool Initialized => false;
    public static bool LoggedIn => false;
    public static void Initialize() => EventManager.Facebook.OnFacebookInitialized();
    public static void Logout() { }
}

public partial class AnalyticSystem : Component
{
    public static void ReportEvent(string event_name) { }
    public static void ReportEvent(string event_name, Dictionary<string, object>? param) { }
}

public partial class GameSwrveBridge : Component
{
}

public static class GameQuit
{
    public static void Quit() { }
}

namespace Screens
{
    public abstract partial class AbstractScreen : Component
    {
        public virtual void Open() { }
    }

    public partial class ScreenManager : Singleton<ScreenManager>
    {
        public T GetScreenInstance<T>() where T : AbstractScreen => throw new InvalidOperationException($"Prefab not found for type {typeof(T)}");
    }
}
