using System.Numerics;
using Hearthvale.Character;

// Timed steps: animations, hiding and draw order.
public abstract partial class AbstractVillager
{
    /// <summary>World units across which people still talk to each other.</summary>
    private const float Earshot = 170;

    /// <summary>Runs the step for its random duration, in game time.</summary>
    /// <param name="customAnimation">Played meanwhile; a semicolon-separated list picks one entry.</param>
    /// <returns>Whether the time is over.</returns>
    public bool TimedStep(string? customAnimation, bool headFollowsAnim)
    {
        if (jobStepStartedAt == default)
        {
            jobRandTime = Plans[0].CurrentTime();
            jobStepStartedAt = GameSystem.GetGameDateTime();
            Play(customAnimation, headFollowsAnim);
            return jobRandTime <= 0;
        }

        double left = jobRandTime - (GameSystem.GetGameDateTime() - jobStepStartedAt).TotalSeconds;
        RepeatGesture(left);
        return left <= 0;
    }

    [PlanStep("play anim")]
    public void UpdatePlayAnim()
    {
        PlanStepsData data = CurrentStep!.data;
        if (jobStepStartedAt == default)
        {
            if (Plans[0].CurrentTime() <= 0)
                Plans[0].SetCurrentTime(data.miscFloat == 0 ? 1 : data.miscFloat);
            PlayAnim = AnyClipOf(data.miscStr) + (data.miscStr2 == PlanObjectTarget ? GetFacingPlanObject() : "");
        }

        if (IsLeftAlone() || TimedStep(PlayAnim, headFollowsAnim: true))
            StepFinished();
        else
            RestOnSeat(AnimationController.CurrentAction);
    }

    /// <summary>Whether whom they talk to has walked away, nobody returns their ball, or nobody tells them a story any more.</summary>
    private bool IsLeftAlone() => PlayAnim switch
    {
        "Talk" => planObject is Villager other && Vector3.Distance(other.Position, Position) > Earshot,
        "Swing" => GetBev() == "PlayingPingpong" && GameDecisions.FindOpponent((Villager)this) is null,
        "Watch" => GetBev() == "ListenStory"
            && VillagerManager.Instance.GetVillagerDoing("TellStory", includeTempWorkers: false, isRandom: false, default) is null,
        _ => false,
    };

    [PlanStep("hide")]
    public void UpdateHide()
    {
        if (!isHidden)
        {
            isHidden = true;
            SetHidden();
        }

        if (TimedStep("", headFollowsAnim: true))
            StepFinished();
    }

    public bool IsHidden() => isHidden;

    /// <summary>Forces the character in front of or behind others until another plan starts.</summary>
    [PlanStep("set z")]
    public void SetZStep() => SetZ(CurrentStep!.data.miscInt);

    /// <summary>Picks one entry of a comma-separated list.</summary>
    protected static string AnyEntryOf(string list) => PlanVerbs.AnyOf(list.Split(',', StringSplitOptions.TrimEntries));

    private protected void Play(string? animations, bool headFollowsAnim)
    {
        if (string.IsNullOrEmpty(animations))
            return;
        string[] clips = animations.Split(';');
        string clip = clips[RandomController.GetInt(clips.Length, 0)];
        if (clip.Length == 0)
            return;
        if (AnimationController is PeepAnimationController { IsDragging: false } rig)
            rig.HeadFollowsAnimation = headFollowsAnim;
        if (!RestOnSeat(clip))
            AnimationController.PlayAction(clip);
    }

    /// <summary>Picks one of the step's clips. Who holds a baby takes no book, unless there is nothing else to do.</summary>
    private string AnyClipOf(string list)
    {
        string[] clips = list.Split(',', StringSplitOptions.TrimEntries);
        string[] suitable = AnimationController.HoldsFast ? Array.FindAll(clips, clip => !AnimationController.TakesThing(clip)) : clips;
        return PlanVerbs.AnyOf(suitable.Length > 0 ? suitable : clips);
    }

    /// <summary>Begins a finished gesture anew while there is time for all of it. Whoever has lain down stays there.</summary>
    private void RepeatGesture(double seconds)
    {
        if (AnimationController is { CurrentAction: { } action, Skeleton: { IsClipOver: true, Clip: { } clip } figure }
            && clip.Length <= seconds && !PeepAnimationActions.IsRest(action))
            figure.Restart();
    }

    /// <summary>Lies along a couch while nobody else has a seat there, and sits on all other seats. Nobody cuddles there.</summary>
    /// <returns>False if the clip isn't for a bed, or not on a seat.</returns>
    private bool RestOnSeat(string? clip)
    {
        const string InBed = "Cuddle";
        if (clip is null || AnimationController is not PeepAnimationController { IsSeated: true }
            || clip != InBed && !PeepAnimationActions.IsRest(clip)
            || ObjectLook.FindSeat(Position.AsVector2()) is not var (thing, seat)
            || thing.Design.Seats.ElementAtOrDefault(seat) is not { Pose: "sit" })
            return false;
        string rest = clip == InBed ? "Laugh"
            : !thing.IsToLieOn || !thing.IsOnlyFor(this) ? "Doze"
            : thing.Forward.X * thing.Forward.Y < 0 ? "Sleep SW"
            : "Sleep SE";
        if (rest == AnimationController.CurrentAction && !AnimationController.IsActionOver)
            return true;
        AnimationController.SetDirection(thing.WayOf(seat));
        AnimationController.PlayAction(rest);
        return true;
    }
}
