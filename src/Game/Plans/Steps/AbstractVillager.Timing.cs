using Hearthvale.Character;

// Steps that last some time: clips, hiding, standing before or behind others.
public abstract partial class AbstractVillager
{
    /// <summary>Lets the step last as long as was drawn for it, by the game's clock.</summary>
    /// <param name="customAnimation">Played meanwhile; one of several between semicolons.</param>
    /// <returns>Whether the time is over.</returns>
    public bool TimedStep(string? customAnimation, bool headFollowsAnim)
    {
        if (jobStepStartedAt == default)
        {
            jobRandTime = Plans[0].CurrentTime();
            jobStepStartedAt = GameSystem.GetGameDateTime();
            Play(customAnimation, headFollowsAnim);
        }

        return jobRandTime <= (GameSystem.GetGameDateTime() - jobStepStartedAt).TotalSeconds;
    }

    [PlanStep("play anim")]
    public void UpdatePlayAnim()
    {
        PlanStepsData data = CurrentStep!.data;
        if (jobStepStartedAt == default)
        {
            if (Plans[0].CurrentTime() <= 0)
                Plans[0].SetCurrentTime(data.miscFloat == 0 ? 1 : data.miscFloat);
            PlayAnim = OneOf(data.miscStr) + (data.miscStr2 == PlanObjectTarget ? GetFacingPlanObject() : "");
        }

        if (TimedStep(PlayAnim, true))
            StepFinished(false);
    }

    [PlanStep("hide")]
    public void UpdateHide()
    {
        if (!isHidden)
        {
            isHidden = true;
            SetHidden();
        }

        if (TimedStep("", true))
            StepFinished(false);
    }

    public bool IsHidden() => isHidden;

    /// <summary>Holds somebody before or behind others. Only another plan ends it.</summary>
    [PlanStep("set z")]
    public void SetZStep() => SetZ(CurrentStep!.data.miscInt);

    /// <summary>One entry of a list between commas.</summary>
    protected static string OneOf(string list)
    {
        string[] entries = list.Split(',');
        return entries[RandomController.GetInt(entries.Length, 0)].Trim();
    }

    private void Play(string? animations, bool headFollowsAnim)
    {
        if (string.IsNullOrEmpty(animations))
            return;
        string[] clips = animations.Split(';');
        string clip = clips[RandomController.GetInt(clips.Length, 0)];
        if (clip.Length == 0)
            return;
        if (AnimationController is PeepAnimationController { IsDragging: false } rig)
            rig.HeadFollowsAnimation = headFollowsAnim;
        AnimationController.PlayAction(clip);
    }
}
