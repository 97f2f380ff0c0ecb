using CheatsMenu.Attributes;

/// <remarks>
/// Developer tools to view and edit any save key. An edit takes effect at the next start; the running game may overwrite it before then.
/// </remarks>
public sealed partial class GameSave
{
    [Cheat("Key", "Save", sortWeight: 0)]
    public static string EditedKey { get; set; } = "";

    [Cheat("Text", "Save", sortWeight: 1, hasUpdate: true)]
    public static string EditedText
    {
        get => GetNewestStringFromSave(EditedKey);
        set
        {
            if (EditedKey.Length == 0)
                return;

            SendStringToSave(EditedKey, value);
            SaveController.ForceSave(saveEvenWhenLocked: true);
        }
    }
}
