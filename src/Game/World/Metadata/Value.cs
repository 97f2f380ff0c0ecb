using Engine;
using Newtonsoft.Json;

namespace Metadata;

/// <summary>A number, boolean, colour or string, stored as a string with its type.</summary>
public sealed class Value
{
    public Value()
    {
    }

    public Value(Value other)
    {
        Item = other.Item;
        Type = other.Type;
    }

    public Value(int v) => Set(v);

    public Value(float v) => Set(v);

    public Value(bool v) => Set(v);

    public Value(Colour v) => Set(v);

    public Value(string v) => Set(v);

    public string Item { get; set; } = "";

    public Type Type { get; set; } = Type.None;

    public void Set(int v)
    {
        Item = JsonConvert.ToString(v);
        Type = Type.Int;
    }

    public void Set(float v)
    {
        Item = JsonConvert.ToString(v);
        Type = Type.Float;
    }

    public void Set(bool v)
    {
        Item = JsonConvert.ToString(v);
        Type = Type.Bool;
    }

    public void Set(Colour v)
    {
        Item = v.ToString();
        Type = Type.Color;
    }

    public void Set(string v)
    {
        Item = v;
        Type = Type.String;
    }

    public int GetInt() => JsonConvert.DeserializeObject<int>(Item);

    public float GetFloat() => JsonConvert.DeserializeObject<float>(Item);

    public bool GetBool() => JsonConvert.DeserializeObject<bool>(Item);

    /// <returns>White if the value isn't a colour.</returns>
    public Colour GetColor() => Colour.TryParse(Item, out Colour colour) ? colour : Colour.White;

    public string GetString() => Item;
}
