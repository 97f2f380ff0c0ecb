/// <summary>Tracks one save key, so that an unchanged value isn't uploaded again.</summary>
public sealed class SaveRecord : IDisposable
{
    public readonly string key;

    /// <summary>The value that the backend last confirmed.</summary>
    public string knownSavedValue;

    /// <summary>The latest value queued for upload.</summary>
    public string saveValueAttempt;

    /// <summary>The value being uploaded.</summary>
    public string saveValueUpdate;
    public bool beingSaved;

    public SaveRecord(string key, string value)
    {
        this.key = key;
        knownSavedValue = saveValueAttempt = saveValueUpdate = value;
        EventManager.Save.SaveGameRequest += HandleGameSaving;
        EventManager.Save.GameSaved += HandleGameSaved;
        EventManager.Save.GameSaveFailed += HandleGameSaveFailed;
    }

    /// <returns>Whether the value differs from the last one and must be uploaded.</returns>
    public bool SetValueSaving(string value)
    {
        if (value == saveValueAttempt)
            return false;

        saveValueAttempt = value;
        return true;
    }

    public void HandleGameSaving(Dictionary<string, SaveValue> data, List<string>? remove)
    {
        if (!data.TryGetValue(key, out SaveValue? value))
            return;

        saveValueUpdate = value.StringValue;
        beingSaved = true;
    }

    public void HandleGameSaved(bool isReponse)
    {
        if (!beingSaved || !isReponse)
            return;

        knownSavedValue = saveValueUpdate;
        beingSaved = false;
    }

    public void HandleGameSaveFailed() => beingSaved = false;

    public void Dispose()
    {
        EventManager.Save.SaveGameRequest -= HandleGameSaving;
        EventManager.Save.GameSaved -= HandleGameSaved;
        EventManager.Save.GameSaveFailed -= HandleGameSaveFailed;
    }
}
