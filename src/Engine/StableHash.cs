namespace Engine;

/// <summary>A hash of a text that is the same in every process and on every machine, unlike that of .NET.</summary>
public static class StableHash
{
    public static uint Of(string text)
    {
        uint hash = 2166136261;
        foreach (char letter in text)
            hash = (hash ^ letter) * 16777619;
        return hash;
    }
}
