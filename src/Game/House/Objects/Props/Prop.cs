using System.Numerics;
using Engine;

/// <summary>
/// A piece of an object or a room that is there only at times: a lamp's glow, smoke, food on a table. Its own object must be
/// active in the beginning, or it would switch itself off when it is first switched on.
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
    public DateTime startTime;

    /// <summary>Collections of sounds.</summary>
    public string onSound = "", offSound = "";
    public float onSoundVol = 1, offSoundVol = 1;

    /// <summary>Shown while the prop isn't.</summary>
    public SceneObject? oppositeDecal;

    public SoundSource? onSoundSource;

    public virtual void HandlePropSetLocation(string propId, Vector3 loc)
    {
        if (propId == id)
            Transform.Position = loc;
    }

    public virtual void Activate(bool playSound)
    {
        if (isActive)
        {
            if (isTimed)
                startTime = Clock.LocalNow;
            return;
        }

        RememberPlaces();
        if (!Owner.ActiveSelf)
            ForgetPlayed();
        Owner.SetActive(true);
        oppositeDecal.Ref()?.SetActive(false);
        isActive = true;
        EventManager.Game.DeactivateAllProps -= HandleDeactivateAll;
        EventManager.Game.DeactivateAllProps += HandleDeactivateAll;
        if (isTimed)
            startTime = Clock.LocalNow;
        if (playSound && onSound.Length > 0)
            onSoundSource = PlaySound(onSound, onSoundVol);
    }

    public virtual void Deactivate(bool playSound)
    {
        Owner.SetActive(false);
        oppositeDecal.Ref()?.SetActive(true);
        isActive = false;
        EventManager.Game.DeactivateAllProps -= HandleDeactivateAll;
        ForgetPlayed();
        foreach (BaseEffect copy in spawnedAnims)
            if (copy != null && copy.Active)
                copy.Stop();
        spawnedAnims.Clear();
        StopSound();
        if (playSound && offSound.Length > 0)
            PlaySound(offSound, offSoundVol);
    }

    public virtual SoundSource? PlaySound(string sound_collection, float volume) =>
        SoundController.PlayEffect(sound_collection, Transform.Position, null, true, false, volume, 0, 1);

    protected override void OnWake()
    {
        EventManager.Game.PropActivate += HandlePropActivate;
        EventManager.Game.PropDeactivate += HandlePropDeactivate;
        EventManager.Game.PropSetLocation += HandlePropSetLocation;
        CompleteAnims();
        if (startActive)
            Activate(false);
        else
            Deactivate(false);
    }

    protected override void OnDisabled()
    {
        ForgetPlayed();
        StopSound();
        EventManager.Game.DeactivateAllProps -= HandleDeactivateAll;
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
        if (isTimed && (Clock.LocalNow - startTime).TotalSeconds > timer)
            Deactivate(true);
        else
            PlayAnims();
    }

    private void StopSound()
    {
        // Its source may have been given to another sound since.
        if (onSoundSource.Ref() is { Playing: true } source && source.soundInfo?.EffectCollection == onSound)
            source.Stop();
        onSoundSource = null;
    }

    private void HandlePropActivate(string propId)
    {
        if (propId == id)
            Activate(true);
    }

    private void HandlePropDeactivate(string propId)
    {
        if (propId == id)
            Deactivate(true);
    }

    private void HandleDeactivateAll()
    {
        if (isActive)
            Deactivate(false);
    }
}
