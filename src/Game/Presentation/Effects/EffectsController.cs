/*
 * Gives the game static calls to spawn, stop and destroy effects through the one controller
 * registered in OnWake. Spawn looks up an EffectType by name, and that type creates the instance
 * and keeps it in its list. Return, SoftReturn, CheckForDestroy and EffectDestroyed go the other
 * way: TypeOf searches those lists for the owner, and an effect found in none is ignored. A scene
 * change empties the lists of the types that ask for it.
 */
using System.Numerics;
using CheatsMenu.Attributes;
using Engine;
using Engine.Drawing;

/// <summary>Spawns short effects by name. Calls do nothing if there is no controller.</summary>
public sealed class EffectsController : Component
{
    /// <summary>In front of everything on the island.</summary>
    private const float Front = -9000;

    private static readonly SceneInstance<EffectsController> s_instance = new();

    private static EffectsController? Instance => s_instance.Value;

    public List<EffectType> m_effects = [];

    /// <summary>Null draws the bolts in flat colour.</summary>
    public Material? m_lightningBoltMaterial;

    public static bool Exists() => Instance != null;

    public static BaseEffect? Spawn(
        string key,
        Vector3 position,
        Vector3 rotation,
        Vector3 scale,
        bool defaultRotation,
        bool defaultScale,
        EFloatingAnimEffect animEffect)
    {
        if (Instance is not { } controller)
            return null;
        // The catalogue is read at the first spawn, and only if no types were set beforehand; a
        // list that already has entries is used as it is.
        if (controller.m_effects.Count == 0)
            controller.m_effects.AddRange(EffectCatalog.Read(controller.Transform));
        if (controller.m_effects.Find(type => type.Key == key || type.AltKey == key) is not { } found)
        {
            Log.Error($"couldn't find key to spawn effect {key}");
            return null;
        }

        // The flags, not the values, decide what applies: with a flag set, the rotation or scale
        // passed in is ignored. That is why the shorter overloads can pass default for them.
        return found.Spawn(
            position,
            defaultRotation ? found.DefaultRotation : rotation,
            defaultScale ? found.DefaultScale : scale,
            animEffect);
    }

    public static BaseEffect? Spawn(
        string key,
        Vector3 position,
        EFloatingAnimEffect animEffect = EFloatingAnimEffect.eFloatingAnimEffect_None) =>
        Spawn(key, position, default, default, defaultRotation: true, defaultScale: true, animEffect);

    public static BaseEffect? Spawn(string key, Vector3 position, Vector3 scale) =>
        Spawn(key, position, default, scale, defaultRotation: true, defaultScale: false, EFloatingAnimEffect.eFloatingAnimEffect_None);

    public static BaseEffect? Spawn(string key, Vector3 position, float scale) => Spawn(key, position, new Vector3(scale));

    [Cheat("Spawn effect", "Effects", "Rainbow")]
    public static void SpawnCheat(string key)
    {
        if (Camera.Main is { } camera)
            Spawn(key, camera.Transform.Position with { Z = Front });
    }

    /// <param name="lifeTime">Seconds; 0 for a permanent bolt.</param>
    /// <param name="intensity">Maximum offset of the joints, as a fraction of the bolt's length.</param>
    /// <param name="lineSize">Half its width.</param>
    public static LightningBoltEffect.LightningBoltEffect? SpawnLightning(
        Vector3 source,
        Vector3 target,
        Colour color,
        float lifeTime,
        float intensity,
        float branchingChance,
        bool autoRandomize,
        float autoRandomizeTime,
        int splitDepth,
        float lineSize)
    {
        if (Instance is not { } controller)
            return null;
        // A bolt belongs to no EffectType, so returning effects and changing scenes do not touch
        // it. It ends by its own lifetime, and with a lifetime of 0 the caller has to destroy it.
        var bolt = LightningBoltEffect.LightningBoltEffect.CreateEffect(source, target, controller.Transform, color, lifeTime, intensity,
            branchingChance, autoRandomize, autoRandomizeTime, splitDepth, lineSize);
        bolt.Material = controller.m_lightningBoltMaterial;
        return bolt;
    }

    /// <summary>Stops the effect and returns it to the pool.</summary>
    public static void Return(BaseEffect? effect)
    {
        // The type has to be found before Stop, because stopping a FloatingEffect takes it off its
        // type's list and a later search would find nothing.
        if (TypeOf(effect) is not { } type)
            return;
        effect!.Stop();
        effect.Owner.SetActive(false);
        effect.Transform.SetParent(type.Parent);
    }

    /// <summary>Stops the effect but lets live particles finish.</summary>
    public static void SoftReturn(BaseEffect? effect)
    {
        if (TypeOf(effect) is not null)
            effect!.Stop();
    }

    /// <summary>Destroys an effect that this controller spawned; ignores others.</summary>
    public static void CheckForDestroy(BaseEffect? effect)
    {
        if (TypeOf(effect) is not { } type)
            return;
        // Taken off the list first, so that the EffectDestroyed call from FloatingEffect.OnRemoved
        // finds no owner and does nothing.
        type.EffectDestroyed(effect!);
        Destroy(effect!.Owner);
    }

    /// <summary>
    /// Only forgets the instance, for effects that are being removed by other means; it destroys
    /// nothing.
    /// </summary>
    public static void EffectDestroyed(BaseEffect effect) => TypeOf(effect)?.EffectDestroyed(effect);

    protected override void OnWake()
    {
        World.Keep(Owner);
        s_instance.Set(this);
        m_effects.ForEach(static type => type.SetupList());
        EventManager.System.SceneChanged += HandleSceneChanged;
    }

    protected override void OnRemoved()
    {
        // Undoes the subscription made in OnWake; otherwise the event would keep a removed
        // controller alive and go on calling it.
        EventManager.System.SceneChanged -= HandleSceneChanged;
    }

    private void HandleSceneChanged(GameScenes new_scene, GameScenes old_scene)
    {
        // Only the instances go. The types stay in m_effects, so the next spawn does not read the
        // catalogue again.
        foreach (EffectType type in m_effects.FindAll(type => type.ClearOnSceneChange))
            type.Clear();
    }

    private static EffectType? TypeOf(BaseEffect? effect) =>
        effect is null ? null : Instance?.m_effects.Find(type => type.Contains(effect));
}
