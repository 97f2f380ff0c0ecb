/*
 * Runs effects in ticks at framesPerSec, whatever the frame rate of the game. Play sets the start
 * position, calls the subclass's Begin and schedules the first tick; OnUpdate then moves the
 * offset and calls Advance until that returns false. Stop hides the object, and Hide also destroys
 * it if EffectsController spawned it, so such an instance must not be used after it stops.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>A sprite that floats away while it animates, tick by tick.</summary>
public abstract class FloatingEffect : BaseEffect
{
    public EFloatingAnimEffect animEffect = EFloatingAnimEffect.eFloatingAnimEffect_None;

    public string id = "", altId = "";

    public Vector3 offset, startLoc, velocity;
    public float framesPerSec = 5;
    public SpriteRenderer? spriteRenderer;

    /// <summary>Whether it follows its parent object.</summary>
    public bool followObject;

    private bool _playing, initialized;
    private double nextFrameTime;

    public bool Playing => _playing;

    public override bool Active => _playing;

    /// <summary>Plays at its current position.</summary>
    public void Play() => Play(Transform.Position, Vector3.Zero);

    /// <param name="offs">Offset from the start position.</param>
    public void Play(Vector3 sLoc, Vector3 offs)
    {
        // Tells OnStart that the effect is already in use; otherwise one played before its start
        // would be hidden again there.
        initialized = true;
        startLoc = sLoc;
        offset = offs;
        if (!followObject)
            Transform.Position = startLoc;
        FindRenderer();
        // A launch gets a random sideways speed, to either side, and an upward speed of at least
        // 10 per tick.
        velocity = animEffect == EFloatingAnimEffect.eFloatingAnimEffect_Launching
            ? new Vector3(RandomController.GetInt(20, 0) - 10, RandomController.GetInt(20, 0) + 10, 0) : Vector3.Zero;
        Owner.SetActive(true);
        Begin();
        Resume();
    }

    public override void Stop()
    {
        _playing = false;
        Hide();
    }

    /// <summary>Continues from where it stopped.</summary>
    public void Resume()
    {
        _playing = true;
        // At 5 frames per second the next tick is 0.2 seconds away. A rate of 0 gives infinity, so
        // the tick never comes and the picture stands still.
        nextFrameTime = Clock.Now + 1 / framesPerSec;
    }

    /// <summary>Hides the effect; a one-off instance is destroyed.</summary>
    public void Hide()
    {
        Owner.SetActive(false);
        EffectsController.CheckForDestroy(this);
    }

    public bool GetActive() => Owner.ActiveSelf;

    public override void Spawned() => Play();

    public override void SetAnimEffect(EFloatingAnimEffect ef) => animEffect = ef;

    /// <summary>Shows the first frame.</summary>
    protected abstract void Begin();

    /// <returns>False at the end.</returns>
    protected abstract bool Advance();

    protected override void OnStart()
    {
        FindRenderer();
        if (!initialized)
            Hide();
    }

    protected override void OnRemoved() => EffectsController.EffectDestroyed(this);

    protected override void OnUpdate()
    {
        // Skipped while the offset is zero, which leaves an effect without motion free to be moved
        // from outside. With followObject the position is never written here, so the offset has no
        // visible result.
        if (offset != Vector3.Zero && !followObject)
            Transform.Position = startLoc + offset;
        if (!_playing || Clock.Now < nextFrameTime || spriteRenderer == null)
            return;
        Float();
        // Counts from now, not from the time the tick was due, so after a long frame the missed
        // ticks are dropped rather than caught up.
        if (Advance())
            nextFrameTime = Clock.Now + 1 / framesPerSec;
        else
            Stop();
    }

    private void Float()
    {
        switch (animEffect)
        {
            case EFloatingAnimEffect.eFloatingAnimEffect_Rising:
                offset.Y += 2;
                break;
            case EFloatingAnimEffect.eFloatingAnimEffect_Falling:
                offset.Y -= 2;
                break;
            case EFloatingAnimEffect.eFloatingAnimEffect_RisingFast:
                offset.Y += 10;
                break;
            case EFloatingAnimEffect.eFloatingAnimEffect_Launching:
                // Moves before slowing down: an upward speed of 12 adds 12, 11, 10 and so on,
                // peaks at 78 after 12 ticks and then falls ever faster.
                offset += velocity;
                velocity.Y--;
                break;
        }
    }

    private void FindRenderer()
    {
        // Inactive objects are included because Play searches before it activates the owner.
        if (spriteRenderer == null)
            spriteRenderer = Owner.GetInChildren<SpriteRenderer>(includeInactive: true);
        if (spriteRenderer == null)
            Log.Error($"{Name}: Couldn't find SpriteRenderer");
    }
}
