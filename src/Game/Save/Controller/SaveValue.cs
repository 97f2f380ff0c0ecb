using Engine;
using Newtonsoft.Json;

/// <summary>One saved value as JSON text. It never changes.</summary>
public partial class SaveValue
{
    private readonly string value;

    /// <param name="value">JSON, or a plain text such as a name. It is stored as it is.</param>
    public SaveValue(string value) => this.value = value ?? "";

    public SaveValue(int value) => this.value = JsonConvert.SerializeObject(value);

    public SaveValue(float value) => this.value = JsonConvert.SerializeObject(value);

    /// <summary>Stored as red, green, blue, alpha.</summary>
    public SaveValue(Colour value) => this.value = JsonConvert.SerializeObject(new[] { value.R, value.G, value.B, value.A });

    public SaveValue(TimeSpan value) => this.value = JsonConvert.SerializeObject(value);

    public SaveValue(DateTime value) => this.value = JsonConvert.SerializeObject(value);

    public SaveValue(bool value) => this.value = JsonConvert.SerializeObject(value);

    public string StringValue => value;

    public string GetString() => value;

    public int GetInt() => Read(0);

    public float GetFloat() => Read(0f);

    public bool GetBool() => Read(false);

    public TimeSpan GetTimeSpan() => Read(TimeSpan.Zero);

    /// <summary>The device's time when the text is no date.</summary>
    public DateTime GetDate() => Read(Clock.UtcNow);

    public Colour GetColor()
    {
        float[] parts = Read<float[]?>(null) ?? [];
        return new Colour(Part(0), Part(1), Part(2), Part(3));

        float Part(int index) => index < parts.Length ? parts[index] : 0;
    }

    /// <summary>The text as a record, or none when it can't be read; that is logged.</summary>
    public T? GetRecord<T>(string key) where T : class => GetValue<T?>(key, null);

    /// <summary>The text as a value, or the fallback when it can't be read; that is logged.</summary>
    public T GetValue<T>(string key, T fallback)
    {
        if (TryRead(out T? read, out string problem))
            return read ?? fallback;

        Log.Error($"Saved value {key} can't be read, using its default: {problem}");
        return fallback;
    }

    // Each reader promises its fallback instead of a failure.
    private T Read<T>(T fallback) => TryRead(out T? read, out _) ? read ?? fallback : fallback;

    private bool TryRead<T>(out T? read, out string problem)
    {
        (read, problem) = (default, "");
        try
        {
            read = JsonConvert.DeserializeObject<T?>(value);
            return true;
        }
        catch (Exception error) when (error is JsonException or FormatException or ArgumentException or OverflowException or InvalidCastException)
        {
            problem = error.Message;
            return false;
        }
    }
}
