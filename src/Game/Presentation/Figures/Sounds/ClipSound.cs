using Newtonsoft.Json;

namespace Hearthvale.Character;

/// <summary>How an event in the clips of some characters sounds.</summary>
/// <param name="Of">"persons", "pets" or a kind of pet.</param>
/// <param name="Clips">How the names of the clips begin that it is for; empty for all.</param>
/// <param name="Sounds">None, one for all, or one each for men, women and children, or for floors: see <see cref="Floor"/>.</param>
/// <param name="IsSingle">Not again while it is still heard.</param>
internal sealed record ClipSound(string Event, string Of, string Clips, string[] Sounds, bool IsSingle, bool IsByFloor, bool NeedsHardFloor)
{
    private static ILookup<string, ClipSound>? s_all;

    static ClipSound() => Engine.Statics.OnReset(static () => s_all = null);

    /// <summary>The first that fits.</summary>
    public static ClipSound? Find(string happening, bool isPerson, string kind, string clip)
    {
        s_all ??= Read().ToLookup(sound => sound.Event);
        foreach (ClipSound sound in s_all[happening])
            if ((sound.Of == (isPerson ? "persons" : "pets") || sound.Of == kind) && clip.StartsWith(sound.Clips, StringComparison.Ordinal))
                return sound;
        return null;
    }

    private static ClipSound[] Read() =>
        AssetBundleManager.GetAsset("ClipSounds", typeof(string)) is string text ? JsonConvert.DeserializeObject<ClipSound[]>(text) ?? [] : [];
}
