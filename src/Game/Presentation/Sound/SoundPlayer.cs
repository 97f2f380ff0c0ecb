using System.Collections;
using Engine;
using Engine.Interface;

/// <summary>Plays a sound when its object appears, disappears, is tapped, or is used as a button or toggle.</summary>
public sealed class SoundPlayer : Component
{
    public enum Trigger { OnAwake, OnEnable, OnDisable, OnDestroy, OnTap, OnUITap, None }

    public string EffectCollection = "";

    /// <summary>Played when a toggle turns off; empty uses the primary sound.</summary>
    public string EffectSecondaryCollection = "";

    public Trigger trigger = Trigger.OnAwake, stopTrigger = Trigger.OnDestroy;

    /// <summary>Seconds until the sound starts.</summary>
    public float Delay;

    /// <summary>Whether the sound is positional; otherwise it is equally loud everywhere.</summary>
    public bool WorldSound;

    /// <summary>Whether a positional sound tracks its listener while it plays.</summary>
    public bool KeepUpdated;
    public SceneObject? Listener;

    /// <summary>Whether the main camera is the listener.</summary>
    public bool AutoGrabListener;
    public float Volume = 1, Pitch = 1, Panning;

    private Selectable? _control;
    private int m_justEnabled = 2;
    private SoundSource? source;
    private SoundInfo? _sound;

    public void Play(string collection)
    {
        // An inactive object can't run the delay.
        if (Delay > 0 && Owner.ActiveInHierarchy)
            StartRoutine(PlayLater(collection));
        else
            PlayNow(collection);
    }

    public void Stop()
    {
        // A source is reused as soon as it stops playing.
        if (source.Ref() is { Playing: true } playing && playing.soundInfo == _sound)
            playing.Stop();
        source = null;
    }

    public void HandleMouseUp() => Answer(Trigger.OnTap);

    public void HandleUITap()
    {
        if (m_justEnabled <= 0)
            Answer(Trigger.OnUITap);
    }

    public void HandleUIToggled(bool value)
    {
        if (m_justEnabled <= 0)
            Answer(Trigger.OnUITap, value ? "" : EffectSecondaryCollection);
    }

    protected override void OnWake() => Answer(Trigger.OnAwake);

    protected override void OnEnabled()
    {
        m_justEnabled = 2;
        _control = (Selectable?)Owner.Get<Button>() ?? Owner.Get<Toggle>();
        if (_control is not null)
            _control.Used += HandleUsed;
        Answer(Trigger.OnEnable);
    }

    protected override void OnFrame()
    {
        if (m_justEnabled > 0)
            m_justEnabled--;
    }

    protected override void OnDisabled()
    {
        if (_control is not null)
            _control.Used -= HandleUsed;
        _control = null;
        Answer(Trigger.OnDisable);
    }

    protected override void OnRemoved() => Answer(Trigger.OnDestroy);

    // Called before a toggle changes its value.
    private void HandleUsed()
    {
        if (_control is Toggle toggle)
            HandleUIToggled(!toggle.IsOn);
        else
            HandleUITap();
    }

    private void Answer(Trigger moment, string collection = "")
    {
        if (trigger == moment)
            Play(collection);
        if (stopTrigger == moment)
            Stop();
    }

    private IEnumerator PlayLater(string collection)
    {
        yield return Wait.For(Delay);
        PlayNow(collection);
    }

    private void PlayNow(string collection)
    {
        if (!SoundController.IsReady)
            return;
        if (collection.Length == 0)
            collection = EffectCollection;
        if (AutoGrabListener && WorldSound)
            Listener = CameraController.GetMainCamera()?.Owner;
        source = WorldSound
            ? SoundController.PlayEffect(
                collection,
                Transform.Position,
                Listener,
                KeepUpdated,
                ignoreLoc: false,
                Volume,
                Panning,
                Pitch,
                out _sound)
            : SoundController.PlayEffect(collection, Volume, Panning, Pitch, out _sound);
    }
}
