namespace Hearthvale.Character;

/// <summary>The sound for an animation event.</summary>
/// <param name="Of">"persons", "pets", a kind of pet, or the type of thing that a person uses.</param>
/// <param name="Clips">Prefix of the clip names that it applies to; empty for all.</param>
/// <param name="Sounds">Empty, a single sound, or one each for men, women and children, or one per <see cref="Floor"/>.</param>
/// <param name="IsSingle">Don't restart the sound while it is playing.</param>
/// <param name="IsStroke">Hands or tools are seen to strike, so no sound is left out.</param>
internal sealed record ClipSound(
    string Event,
    string Of,
    string Clips,
    string[] Sounds,
    bool IsSingle,
    bool IsStroke,
    bool IsByFloor,
    bool NeedsHardFloor,
    bool IsOfSomeAdults)
{
    private static ILookup<string, ClipSound>? s_all;

    static ClipSound() => Engine.Statics.OnReset(static () => s_all = null);

    /// <summary>The first matching entry, or null.</summary>
    public static ClipSound? Find(string happening, bool isPerson, string kind, string clip)
    {
        s_all ??= Read().ToLookup(sound => sound.Event);
        foreach (ClipSound sound in s_all[happening])
            if ((sound.Of == (isPerson ? "persons" : "pets") || sound.Of == kind) && clip.StartsWith(sound.Clips, StringComparison.Ordinal))
                return sound;
        return null;
    }

    private static ClipSound[] Read() => AssetBundleManager.ReadJson<ClipSound[]>("ClipSounds") ?? [];
}
