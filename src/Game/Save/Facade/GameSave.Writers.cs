using Engine;

/// <remarks>
/// These methods pass a value to the save controller without requesting an upload.
/// </remarks>
public sealed partial class GameSave
{
    /// <param name="key">The save key.</param>
    /// <param name="value">JSON or a plain string; stored as is.</param>
    public static void SendStringToSave(string key, string value)
    {
        Instance?._comparison.HandleWritten(key);
        SaveController.UpdateKey(key, new SaveValue(value));
    }

    public static void SendIntToSave(string key, int value) =>
        SaveController.UpdateKey(key, new SaveValue(value));

    public static void SendFloatToSave(string key, float value) =>
        SaveController.UpdateKey(key, new SaveValue(value));

    public static void SendBoolToSave(string key, bool value) =>
        SaveController.UpdateKey(key, new SaveValue(value));

    public static void SendDateToSave(string key, DateTime value) =>
        SaveController.UpdateKey(key, new SaveValue(value));

    public static void SendTimeSpanToSave(string key, TimeSpan value) =>
        SaveController.UpdateKey(key, new SaveValue(value));

    public static void SendColorToSave(string key, Colour value) =>
        SaveController.UpdateKey(key, new SaveValue(value));

    /// <summary>Writes a whole section and requests an upload soon.</summary>
    private static void SendRecord(string key, object? record)
    {
        SendStringToSave(key, SaveValue.TextOf(record));
        SaveController.SaveGame();
    }

    /// <summary>Writes a whole section and requests an immediate upload.</summary>
    private static void SendRecordNow(string key, object? record)
    {
        SendStringToSave(key, SaveValue.TextOf(record));
        SaveController.ForceSave();
    }
}
