using System.Numerics;
using GamePlay.PlanSteps;

// Steps that bring persons and pets together.
public abstract partial class AbstractVillager
{
    [PlanStep("wait for peeps with plan")]
    public void UpdateWaitforPeeps()
    {
        string part = CurrentStep!.data.miscStr;
        if (!VillagerManager.Instance.villagers.Exists(other => other != this && other.GetBev().Contains(part, StringComparison.Ordinal)))
            StepFinished();
    }

    [PlanStep("meet")]
    public void UpdateMeet() => RunState(_ => new MeetStep(this));

    /// <summary>Ends this character's wait for a meeting.</summary>
    public void FinishMeeting()
    {
        if (CurrentStep?.action == "meet")
            FinishForeignStep();
    }

    /// <summary>Ends a walk on the way, so that others find it where it is now.</summary>
    internal void StopHere()
    {
        if (CurrentStep?.action == "go")
            FinishForeignStep();
    }

    [PlanStep("follow villager")]
    public void UpdateFollowVillager() =>
        RunState(data => new FollowPeepStep(this, planObject as AbstractVillager, data.miscFloat, data.miscInt));

    [PlanStep("go to random pet", isWalk: true)]
    public void UpdateGoToRandomPet() => GoToOneOf(() => VillagerManager.Instance.GetOtherAvailablePets(this));

    [PlanStep("go to random peep", isWalk: true)]
    public void UpdateGoToRandomPeep() => GoToOneOf(FindCompany);

    /// <summary>Whether neither the plan nor one that it adds leads to anybody, or else somebody near is free for it.</summary>
    internal bool HasCompanyFor(VillagerPlan plan) => HasCompanyFor(plan.steps) && plan.steps.TrueForAll(step =>
        step.action != "insert plan" || FindPlan(step.data.miscStr) is not { } added || HasCompanyFor(added.steps));

    private bool HasCompanyFor(List<PlanSteps> steps) =>
        steps.Find(static step => step.action == "go to random peep") is not { } walk || Near(FindCompany(), walk.data).Count > 0;

    /// <summary>Creates the step's state if needed, and updates it each frame until it is done.</summary>
    protected void RunState(Func<PlanStepsData, IPlanStepState> create)
    {
        if (CurrentPlanStepState is null)
        {
            CurrentPlanStepState = create(CurrentStep!.data);
            CurrentPlanStepState.EnterPlan();
        }
        else if (CurrentPlanStepState.UpdatePlan())
        {
            OldPosition = Position;
            StepFinished();
        }
    }

    /// <summary>In bed, beside sleepers or in the bathroom nobody is in the mood for a chat.</summary>
    internal static bool WantsToBeAlone(Villager person) =>
        person.KeepsToBed()
        || BathroomDecisions.BathroomOf(person) is not null
        || RoomManager.instance?.RoomAt(person.Position.AsVector2()) is { } room && BedCompany.HasSleeper(room);

    private List<Villager> FindCompany() =>
        VillagerManager.Instance.GetOtherAvailableVillagers(this, adultNeeded: false, careGiverNeeded: false, notPregnant: false)
            .FindAll(static other => !WantsToBeAlone(other));

    private void GoToOneOf<T>(Func<List<T>> others) where T : AbstractVillager =>
        RunState(data => new GoToPeepStep(this, Near(others(), data).GetRandom(), data.miscFloat, 50));

    private List<T> Near<T>(List<T> others, PlanStepsData data) where T : AbstractVillager =>
        others.FindAll(other => Vector3.Distance(other.Position, Position) < data.miscInt);

    /// <summary>Finishes the step from another character's update, where <c>planForStep</c> hasn't been set.</summary>
    private void FinishForeignStep()
    {
        planForStep = GetBev();
        StepFinished();
    }
}
