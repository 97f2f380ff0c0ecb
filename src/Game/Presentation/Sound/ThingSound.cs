using Engine;

/// <summary>The sounds for a state of furniture or fixtures.</summary>
/// <param name="State">Empty for objects that always make the sound.</param>
/// <param name="Of">The object types and single pieces of furniture it applies to; empty for all that have the state.</param>
/// <param name="While">Played while the state lasts.</param>
internal sealed record ThingSound(string State, string[] Of, string While, string On, string Off)
{
    private static ThingSound[]? s_all;

    static ThingSound() => Statics.OnReset(static () => s_all = null);

    /// <summary>Gives a state its sounds.</summary>
    /// <param name="state">Its name in the table of sounds, if that isn't the prop's id.</param>
    public static void AddTo(Prop prop, string type, string? state = null)
    {
        if (Find(state ?? prop.id, type) is not { } sound)
            return;
        prop.onSound = sound.On;
        prop.offSound = sound.Off;
        Hum(prop.Owner, sound);
    }

    /// <summary>Adds an object's constant sound.</summary>
    public static void AddTo(SceneObject look, ObjectDesign design)
    {
        if ((Find("", design.Id) ?? Find("", design.ObjectType)) is { } sound)
            Hum(look, sound);
    }

    private static ThingSound? Find(string state, string type)
    {
        s_all ??= AssetBundleManager.ReadJson<ThingSound[]>("ThingSounds") ?? [];
        return Array.Find(s_all, sound => sound.State == state && (sound.Of.Length == 0 || sound.Of.Contains(type)));
    }

    private static void Hum(SceneObject owner, ThingSound sound)
    {
        if (sound.While.Length > 0)
            owner.Add(new LastingSound { EffectCollection = sound.While });
    }
}
