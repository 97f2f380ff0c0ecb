using Engine;
using Hearthvale.Character;

// Steps in which somebody stands, works or looks.
public partial class Villager
{
    [PlanStep("wait")]
    public void UpdateWaiting()
    {
        if (_peepAnimationController is not { } rig)
        {
            StepFinished();
            return;
        }

        PlanStepsData data = CurrentStep!.data;
        string? pose = null;
        if (jobStepStartedAt == default)
        {
            string position = string.IsNullOrWhiteSpace(data.miscStr2) ? "Upright" : data.miscStr2, direction = data.miscStr.Trim();
            if (position == "Upright" && direction.Length == 0 && currentObject is AbstractVillager)
                // They stay turned to whom they have met.
                direction = $"{rig.BodyDirection.ToLookDirection()}";
            pose = rig.GetAnimationFromPosition(position, direction == "planObject" ? GetFacingPlanObject() : direction);
            rig.SetLookDirectionToBodyDirection();
        }

        if (TimedStep(pose, headFollowsAnim: true))
            StepFinished();
    }

    [PlanStep("shake head")]
    public void UpdateShakeHead()
    {
        string look = CurrentStep!.data.miscStr3;
        if (jobStepStartedAt == default && Enum.TryParse(look, out LookDirection direction) && _peepAnimationController is { } rig)
            rig.LookDirection = direction;
        if (TimedStep("ShakeHead", look.Length == 0))
            StepFinished();
    }

    [PlanStep("bend")]
    public void UpdateBend()
    {
        if (_peepAnimationController is { } rig)
        {
            if (jobStepStartedAt == default)
            {
                rig.StopAction();
                rig.StartBend();
                rig.EndBend = false;
            }
            else if ((GameSystem.GetGameDateTime() - jobStepStartedAt).TotalSeconds >= jobRandTime - rig.GetAnimationClipLength("Bend_End"))
            {
                rig.EndBend = true;
            }
        }

        if (TimedStep("", headFollowsAnim: true))
            StepFinished();
    }

    [PlanStep("work")]
    public void UpdateWork()
    {
        if (jobStepStartedAt == default && _peepAnimationController is { } rig)
        {
            rig.StopAction();
            rig.PlayAction(rig.BodyDirection switch
            {
                BodyDirection.NorthWest => "Work",
                BodyDirection.NorthEast => "WorkE",
                BodyDirection.SouthEast => "WorkingSouthE",
                _ => "WorkingSouth",
            });
        }

        if (TimedStep("", headFollowsAnim: true))
            StepFinished();
    }

    [PlanStep("do nothing")]
    public void UpdateDoNothing() => StepFinished();

    /// <summary>Kept for plans that still name it.</summary>
    [PlanStep("advance achievement")]
    public void UpdateAdvanceAchievement() => StepFinished();

    [PlanStep("reset puzzle")]
    public void UpdateResetPuzzle()
    {
        Log.Error("Need to implement this! UpdateResetPuzzle");
        StepFinished();
    }

    /// <summary>Lets go of the object in use before the plan is done.</summary>
    public void UpdateAbort()
    {
        ReleaseCurrentObject(isAborted: true);
        StepFinished();
    }
}
