using System.Numerics;
using Engine;
using TinyDictionary;

/// <summary>An effect's template and its pool of instances.</summary>
/// <param name="key">The name used to spawn it.</param>
/// <param name="altKey">An alternative name, or an empty string.</param>
public sealed class EffectType(string key, string altKey, ObjectTemplate template)
{
    private readonly List<BaseEffect> m_list = [];

    public string Key { get; } = key;

    public string AltKey { get; } = altKey;

    /// <summary>Templates that replace the default one on some platforms.</summary>
    public PlatformGameObject PlatformTemplates { get; init; } = new();

    public Transform? Parent { get; init; }

    /// <summary>Whether its instances are destroyed when the scene changes.</summary>
    public bool ClearOnSceneChange { get; init; } = true;

    /// <summary>Degrees.</summary>
    public Vector3 DefaultRotation { get; init; }

    public Vector3 DefaultScale { get; init; } = Vector3.One;

    /// <summary>Starts without instances.</summary>
    public void SetupList() => m_list.Clear();

    public bool Contains(BaseEffect effect) => m_list.Contains(effect);

    public BaseEffect Create()
    {
        // Reuse a particle effect that has finished.
        if (m_list.Find(static used => used is ParticleEffect { Active: false } && used != null && !used.Owner.ActiveSelf) is { } free)
            return free;
        SceneObject made = PlatformTemplates.GetForPlatform(PlatformGameObject.GetCurrentPlatform(), template)!.Create();
        BaseEffect effect = made.Get<BaseEffect>()!;
        m_list.Add(effect);
        made.SetActive(false);
        made.Transform.SetParent(Parent);
        made.Name = $"{Key}_{m_list.Count:D3}";
        return effect;
    }

    public BaseEffect Spawn(Vector3 position, Vector3 rotation, Vector3 scale)
    {
        BaseEffect effect = Create();
        if (effect.Active)
            effect.Stop();
        effect.Transform.Position = position;
        effect.Transform.LocalAngles = rotation;
        effect.Transform.LocalScale = scale;
        effect.Owner.SetActive(true);
        effect.Spawned();
        return effect;
    }

    public BaseEffect Spawn(Vector3 position, Vector3 rotation, Vector3 scale, EFloatingAnimEffect animEffect)
    {
        BaseEffect effect = Spawn(position, rotation, scale);
        effect.SetAnimEffect(animEffect);
        return effect;
    }

    public void EffectDestroyed(BaseEffect effect) => m_list.Remove(effect);

    public void Clear()
    {
        foreach (BaseEffect effect in m_list.ToArray())
            if (effect != null)
                EngineObject.Destroy(effect.Owner);
        m_list.Clear();
    }
}
