using Engine;
using Newtonsoft.Json;

/// <summary>An immutable saved value, as JSON text.</summary>
public partial class SaveValue
{
    private static readonly JsonSerializerSettings s_withoutLoops = new() { ReferenceLoopHandling = ReferenceLoopHandling.Ignore };

    private readonly string value;

    /// <param name="value">JSON, or a plain string such as a name. Stored as is.</param>
    public SaveValue(string value) => this.value = value ?? "";

    public SaveValue(int value) => this.value = JsonConvert.SerializeObject(value);

    public SaveValue(float value) => this.value = JsonConvert.SerializeObject(value);

    /// <summary>Stored as red, green, blue, alpha.</summary>
    public SaveValue(Colour value) => this.value = JsonConvert.SerializeObject(new[] { value.R, value.G, value.B, value.A });

    public SaveValue(TimeSpan value) => this.value = JsonConvert.SerializeObject(value);

    public SaveValue(DateTime value) => this.value = JsonConvert.SerializeObject(value);

    public SaveValue(bool value) => this.value = JsonConvert.SerializeObject(value);

    public string StringValue => value;

    /// <summary>The JSON of a record. What leads back to the record itself is left out.</summary>
    public static string TextOf(object? record) => JsonConvert.SerializeObject(record, Formatting.None, s_withoutLoops);

    public string GetString() => value;

    public int GetInt() => Read(0);

    public float GetFloat() => Read(0f);

    public bool GetBool() => Read(false);

    public TimeSpan GetTimeSpan() => Read(TimeSpan.Zero);

    /// <summary>Falls back to the device's time if the value isn't a date.</summary>
    public DateTime GetDate() => Read(Clock.UtcNow);

    public Colour GetColor()
    {
        float[] parts = Read<float[]?>(null) ?? [];
        return new Colour(Part(0), Part(1), Part(2), Part(3));

        float Part(int index) => index < parts.Length ? parts[index] : 0;
    }

    /// <summary>Deserializes a record; on failure logs and returns what can be read of it, or null.</summary>
    public T? GetRecord<T>(string key) where T : class => GetValue<T?>(key, null);

    /// <summary>Deserializes a value; on failure logs and returns what can be read of it, or the fallback.</summary>
    public T GetValue<T>(string key, T fallback)
    {
        if (TryRead(out T? read))
            return read ?? fallback;

        EventManager.Save.OnValueUnreadable(key, value);
        return TolerantJson.TryRead($"Saved value {key}", value, out read) ? read : fallback;
    }

    // Getters return their fallback instead of throwing.
    private T Read<T>(T fallback) => TryRead(out T? read) ? read ?? fallback : fallback;

    private bool TryRead<T>(out T? read)
    {
        try
        {
            read = JsonConvert.DeserializeObject<T?>(value, TolerantJson.Settings);
            return true;
        }
        catch (Exception error) when (TolerantJson.IsUnreadable(error))
        {
            read = default;
            return false;
        }
    }
}
