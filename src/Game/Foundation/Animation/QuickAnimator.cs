using System.Numerics;
using Engine;

/// <summary>Plays one list of poses at a time. It moves nothing itself: callers read the pose.</summary>
public sealed partial class QuickAnimator : Component
{
    public delegate void QA_AnimIndexDelegate(QuickAnimAnimation? animation, int index);

    private const double Unset = -1;

    public bool m_loop;
    public bool m_playOnAwake;
    public QuickAnimAnimation? m_animation;
    public List<QuickAnimAnimation> m_animations = [];

    private bool m_playing;
    private double m_startedAt = Unset, m_stepStartedAt = Unset, m_pausedAt = Unset;
    private int m_currentStep;
    private int m_nextStep = 1;
    private Vector2 m_outputPosition;
    private Vector2 m_outputScale = Vector2.One;
    private float m_outputRotation;

    public event QA_AnimIndexDelegate? AnimationPlaying;

    public event QA_AnimIndexDelegate? AnimationStopped;

    /// <summary>Raised when another pose has been reached.</summary>
    public event QA_AnimIndexDelegate? AnimationUpdate;

    public Vector2 Position => m_outputPosition;

    public Vector2 Scale => m_outputScale;

    public float Rotation => m_outputRotation;

    public bool Loop
    {
        get => m_loop;
        set => m_loop = value;
    }

    public QuickAnimAnimation? CurrentAnimation => m_animation;

    public bool IsPlaying => m_playing;

    public int CurrentStep => m_currentStep;

    public int CurrentNextStep => m_nextStep;

    /// <summary>Seconds since the last pose, excluding pauses.</summary>
    public float CurrentStepTime => Since(m_stepStartedAt);

    public float CurrentStepLength => m_currentStep < NodeCount ? m_animation!.nodes[m_currentStep].time : 0;

    public float CurrentTime => Since(m_startedAt);

    public float CurrentLength => m_animation?.nodes.Take(m_loop ? NodeCount : NodeCount - 1).Sum(node => node.time) ?? 0;

    private int NodeCount => m_animation?.nodes.Count ?? 0;

    /// <summary>Starts the animation, or resumes after a pause.</summary>
    public void Play()
    {
        if (m_playing || m_animation is null)
            return;
        if (m_pausedAt >= 0)
        {
            double pause = Clock.Now - m_pausedAt;
            m_stepStartedAt = m_stepStartedAt + pause;
            m_startedAt = m_startedAt + pause;
            m_pausedAt = Unset;
        }
        else
        {
            m_currentStep = 0;
            m_nextStep = 1;
            m_startedAt = m_stepStartedAt = Clock.Now;
        }

        m_playing = m_currentStep < NodeCount - 1 || (m_loop && NodeCount > 1);
        OnAnimationPlaying();
        OnFrame();
    }

    public void Play(bool loop)
    {
        m_loop = loop;
        Play();
    }

    public void Play(QuickAnimAnimation? animation)
    {
        if (animation is null || m_playing)
            return;
        m_animation = animation;
        Play();
    }

    public void Play(QuickAnimAnimation? animation, bool loop)
    {
        m_loop = loop;
        Play(animation);
    }

    public void Play(string id) => Play(m_animations.Find(animation => animation.id == id));

    public void Play(string id, bool loop)
    {
        m_loop = loop;
        Play(id);
    }

    public void Pause()
    {
        if (!m_playing || m_animation is null)
            return;
        OnAnimationStopped();
        m_playing = false;
        m_pausedAt = Clock.Now;
    }

    /// <summary>Goes back to the first pose. A paused animation stays paused.</summary>
    public void Stop()
    {
        if (!m_playing)
            return;
        SetOutput(0, 0);
        OnAnimationStopped();
        Rewind();
    }

    public void OnAnimationPlaying() => AnimationPlaying?.Invoke(m_animation, m_currentStep);

    public void OnAnimationStopped() => AnimationStopped?.Invoke(m_animation, m_currentStep);

    public void OnAnimationUpdate() => AnimationUpdate?.Invoke(m_animation, m_currentStep);

    protected override void OnWake()
    {
        if (m_playOnAwake)
            Play();
    }

    private float Since(double start) => start == Unset ? 0 : (float)((m_pausedAt >= 0 ? m_pausedAt : Clock.Now) - start);

    private void Rewind()
    {
        m_playing = false;
        m_currentStep = 0;
        m_nextStep = 1;
        m_startedAt = m_stepStartedAt = m_pausedAt = Unset;
    }
}
