using System.Numerics;
using Engine;

/// <content>Interpolation between poses.</content>
public sealed partial class QuickAnimator
{
    /// <summary>Sets the pose between a step and the next one.</summary>
    /// <param name="percent">From 0 to 1.</param>
    public void SetOutput(float percent, int step)
    {
        if (step < 0 || step >= NodeCount)
        {
            m_outputPosition = Vector2.Zero;
            m_outputScale = Vector2.One;
            m_outputRotation = 0;
            return;
        }

        // The last pose of an animation that doesn't loop has no next one.
        QuickAnim_Node from = m_animation!.nodes[step];
        QuickAnim_Node to = m_animation.nodes[!m_loop && step == NodeCount - 1 ? step : (step + 1) % NodeCount];
        float share = to.interpolateInto ? Math.Clamp(percent, 0, 1) : 1;
        float way = Utils.Pinch01(percent, float.Lerp(from.pinch, to.pinch, share));
        way = Math.Clamp(Utils.Smooth01(way, float.Lerp(from.smooth, to.smooth, share)), 0, 1);
        m_outputPosition = Vector2.Lerp(from.position, to.position, way);
        m_outputScale = Vector2.Lerp(from.scale, to.scale, way);
        m_outputRotation = float.Lerp(from.rotation, to.rotation, way);
    }

    /// <param name="overStepTime">Seconds past the end of the step; negative if it hasn't ended.</param>
    /// <returns>Whether another step has begun.</returns>
    public bool NextStep(float overStepTime)
    {
        if (overStepTime < 0)
            return false;
        m_currentStep++;
        if (!m_loop && m_currentStep >= NodeCount - 1)
        {
            SetOutput(1, NodeCount - 1);
            m_playing = false;
            OnAnimationStopped();
            Rewind();
            return false;
        }

        m_currentStep %= NodeCount;
        m_nextStep = (m_currentStep + 1) % NodeCount;
        m_stepStartedAt = Clock.Now - overStepTime;
        OnAnimationUpdate();
        return true;
    }

    protected override void OnFrame()
    {
        if (!m_playing || m_animation is null)
            return;
        // Short steps may all pass in one frame, but a loop of zero length would never end.
        int most = CurrentLength > 0 ? int.MaxValue : NodeCount;
        while (most-- > 0 && m_playing && NextStep(CurrentStepTime - CurrentStepLength))
        {
        }

        if (m_playing)
            SetOutput(CurrentStepLength > 0 ? CurrentStepTime / CurrentStepLength : 1, m_currentStep);
    }
}
