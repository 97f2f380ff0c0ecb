/*
 * Copies the player's id, the title id and the chosen plan to the crash reporter, and to the log,
 * whenever GameLoaded is raised while the component is enabled.
 */
using Engine;
using Tessel.Extensions;

/// <summary>Adds the player's identity to crash reports.</summary>
public sealed class CrashlyticsCustomKeys : Component
{
    private static readonly Colour s_green = new(0, 1, 0);

    protected override void OnEnabled() => EventManager.Load.GameLoaded += HandleGameLoaded;

    protected override void OnDisabled() => EventManager.Load.GameLoaded -= HandleGameLoaded;

    private static void HandleGameLoaded()
    {
        CrashReporter.UserId = BaseClientPlugin.UUID;
        Set("Playfab_ID", BaseClientPlugin.UUID);
        Set("Title_ID", PlayFabClientPlugin.TitleID);
        // No plan may be selected yet; the key is then set to an empty text.
        Set("Plan", GameSave.SelectedPlan ?? "");
    }

    private static void Set(string key, string value)
    {
        Log.Info($"{key}: {value}".AddColorTag(s_green));
        CrashReporter.SetKey(key, value);
    }
}
