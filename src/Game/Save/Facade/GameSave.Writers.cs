using Engine;
using Newtonsoft.Json;

/// <remarks>
/// The writers hand a value to the save controller and ask for no upload. <c>isPublic</c> and <c>isRank</c> change
/// nothing: all keys are stored alike.
/// </remarks>
public sealed partial class GameSave
{
    private static readonly JsonSerializerSettings s_withoutLoops = new() { ReferenceLoopHandling = ReferenceLoopHandling.Ignore };

    /// <param name="key">The save key.</param>
    /// <param name="value">JSON, or a plain text; stored as it is.</param>
    /// <param name="isPublic">Without effect.</param>
    /// <param name="isRank">Without effect.</param>
    public static void SendStringToSave(string key, string value, bool isPublic, bool isRank) => SaveController.UpdateKey(key, new SaveValue(value));

    public static void SendIntToSave(string key, int value, bool isPublic, bool isRank) => SaveController.UpdateKey(key, new SaveValue(value));

    public static void SendFloatToSave(string key, float value, bool isPublic, bool isRank) => SaveController.UpdateKey(key, new SaveValue(value));

    public static void SendBoolToSave(string key, bool value, bool isPublic, bool isRank) => SaveController.UpdateKey(key, new SaveValue(value));

    public static void SendDateToSave(string key, DateTime value, bool isPublic, bool isRank) => SaveController.UpdateKey(key, new SaveValue(value));

    public static void SendTimeSpanToSave(string key, TimeSpan value, bool isPublic, bool isRank) => SaveController.UpdateKey(key, new SaveValue(value));

    public static void SendColorToSave(string key, Colour value, bool isPublic, bool isRank) => SaveController.UpdateKey(key, new SaveValue(value));

    /// <summary>Writes a whole section and asks for an upload soon.</summary>
    private static void SendRecord(string key, object? record)
    {
        SendStringToSave(key, JsonConvert.SerializeObject(record, Formatting.None, s_withoutLoops), true, false);
        SaveController.SaveGame();
    }

    /// <summary>Writes a whole section that must not wait.</summary>
    private static void SendRecordNow(string key, object? record)
    {
        SendStringToSave(key, JsonConvert.SerializeObject(record, Formatting.None, s_withoutLoops), true, false);
        SaveController.ForceSave(false);
    }
}
