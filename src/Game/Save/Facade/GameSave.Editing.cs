using CheatsMenu.Attributes;

/// <remarks>
/// Developers look at any key of the save and change it. The change counts from the next start on; what plays now may
/// write the key again before that.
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

            SendStringToSave(EditedKey, value, true, false);
            SaveController.ForceSave(true);
        }
    }
}
