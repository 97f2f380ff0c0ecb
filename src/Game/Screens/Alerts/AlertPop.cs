using Engine;

/// <summary>The one message window of the game.</summary>
public partial class AlertPop : Component
{
    public static bool Exists() => World.Find<AlertPop>() != null;

    public static bool IsShowing() => false;

    public static void Show(string id, string title, string message, string[]? buttons, Action<string, int>? onClose, bool priority, int width)
    {
    }

    public static void ShowAlert(string id, string title, string message, Action<string, int>? onClose, bool priority, int width, bool showBG)
    {
    }

    public static void ShowYesNo(string id, string title, string message, Action<string, int>? onClose, bool priority, int width)
    {
    }

    public static void ShowBlocker(string id, string title, string message, Action<string, int>? onClose, bool priority, int width)
    {
    }

    public static void Hide(string id)
    {
    }

    public static void Destroy() => Destroy(World.Find<AlertPop>()?.Owner);

    public void show(
        string id, string title, string message, string[]? buttons, Action<string, int>? onClose, bool priority, int width, Colour[]? buttonColors = null)
    {
    }
}
