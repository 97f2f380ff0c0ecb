using System.Numerics;
using Engine;

/// <summary>
/// A part of an object or room that can be switched on and off: a lamp's glow, smoke, food on a table. Its scene object must start
/// active, or the prop would deactivate itself on first activation.
/// </summary>
public partial class Prop : Component
{
    /// <summary>Objects, rooms and events address it by this.</summary>
    public string id = "";

    /// <summary>A second name that all props of a kind share.</summary>
    public string propType = "";

    public bool isActive;
    public bool startActive;

    /// <summary>It switches itself off after <see cref="timer"/> seconds.</summary>
    public bool isTimed;
    public int timer;

    /// <summary>When it was last switched on, by <see cref="Clock.SinceStart"/>: the device's clock may be changed meanwhile.</summary>
    public double startTime;

    /// <summary>Names of sound collections.</summary>
    public string onSound = "", offSound = "";
    public float onSoundVol = 1, offSoundVol = 1;

    /// <summary>Shown while the prop isn't.</summary>
    public SceneObject? oppositeDecal;

    public SoundSource? onSoundSource;

    /// <summary>Part of its object's usual look, like the fire in a fireplace. It stays when all props are switched off.</summary>
    protected virtual bool IsPermanent => startActive;

    public virtual void HandlePropSetLocation(string propId, Vector3 loc)
    {
        if (propId == id)
            Transform.Position = loc;
    }

    public virtual void Activate(bool playSound)
    {
        // Its room may have been replaced while an event or a plan still knew it.
        if (this == null)
            return;
        if (isActive)
        {
            if (isTimed)
                startTime = Clock.SinceStart;
            return;
        }

        RememberPlaces();
        if (!Owner.ActiveSelf)
            ForgetPlayed();
        Owner.SetActive(true);
        oppositeDecal.Ref()?.SetActive(false);
        isActive = true;
        if (isTimed)
            startTime = Clock.SinceStart;
        if (playSound && onSound.Length > 0)
            onSoundSource = PlaySound(onSound, onSoundVol);
    }

    public virtual void Deactivate(bool playSound)
    {
        Owner.SetActive(false);
        oppositeDecal.Ref()?.SetActive(true);
        isActive = false;
        ForgetPlayed();
        foreach (BaseEffect copy in spawnedAnims)
            if (copy != null && copy.Active)
                copy.Stop();
        spawnedAnims.Clear();
        StopSound();
        if (playSound && offSound.Length > 0)
            PlaySound(offSound, offSoundVol);
    }

    // Events also reach the props of things that nobody has bought yet.
    public virtual SoundSource? PlaySound(string sound_collection, float volume) => Transform.Parent is { Owner.ActiveInHierarchy: false }
        ? null
        : SoundController.PlayEffect(sound_collection, Transform.Position, null, keep_updated: true, ignoreLoc: false, volume, 0, 1);

    protected override void OnWake()
    {
        EventManager.Game.PropActivate += HandlePropActivate;
        EventManager.Game.PropDeactivate += HandlePropDeactivate;
        EventManager.Game.PropSetLocation += HandlePropSetLocation;
        EventManager.Game.DeactivateAllProps += HandleDeactivateAll;
        CompleteAnims();
        if (startActive)
            Activate(playSound: false);
        else
            Deactivate(playSound: false);
    }

    protected override void OnDisabled()
    {
        ForgetPlayed();
        StopSound();
    }

    protected override void OnRemoved()
    {
        EventManager.Game.PropActivate -= HandlePropActivate;
        EventManager.Game.PropDeactivate -= HandlePropDeactivate;
        EventManager.Game.PropSetLocation -= HandlePropSetLocation;
        EventManager.Game.DeactivateAllProps -= HandleDeactivateAll;
    }

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        if (isTimed && Clock.SinceStart - startTime > timer)
            Deactivate(playSound: true);
        else
            PlayAnims();
    }

    private void StopSound()
    {
        // The audio source may have been reused for another sound.
        if (onSoundSource.Ref() is { Playing: true } source && source.soundInfo?.EffectCollection == onSound)
            source.Stop();
        onSoundSource = null;
    }

    private void HandlePropActivate(string propId)
    {
        if (propId == id)
            Activate(playSound: true);
    }

    private void HandlePropDeactivate(string propId)
    {
        if (propId == id)
            Deactivate(playSound: true);
    }

    private void HandleDeactivateAll()
    {
        if (isActive && !IsPermanent)
            Deactivate(playSound: false);
    }
}
