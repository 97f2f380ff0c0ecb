using System.Numerics;
using Engine;
using Hearthvale.Character;
using Navigation;

public partial class Villager
{
    /// <summary>Seconds until the next idle animation.</summary>
    private float randomAnimTimer = 1;

    public override void TimedUpdate()
    {
        if (!Exists(checkLeftHome: true))
            return;
        FidgetNowAndThen();
        if (IsDummy)
        {
            OldPosition = Position;
            UpdateHoldingPosition();
            return;
        }

        _peepAnimationController?.Skeleton.Mood = Wellbeing.FaceOf(this);
        if (Dragging)
            return;
        if (IsAlive())
        {
            DoPlanLoop();
            ChangeForWater();
            ShowMovement();
            UpdateHoldingPosition();
        }
        else
        {
            LieDead();
            ChangeForWater();
        }
    }

    public override void SubUpdate()
    {
        base.SubUpdate();
        Shelter.CallIn(this);
        if (RandomController.GetInt(100, 0) > 50)
            _peepAnimationController?.SetLookDirectionToBodyDirection();
    }

    private void FidgetNowAndThen()
    {
        randomAnimTimer -= Clock.Delta;
        if (randomAnimTimer > 0)
            return;
        randomAnimTimer = RandomController.GetFloat(10, 5);
        _peepAnimationController?.TriggerRandom(isPleased: IsDummy);
    }

    private void ShowMovement()
    {
        if (Dragging)
        {
            AnimationController.BodyDirection = BodyDirection.SouthWest;
            AnimationController.Speed = 0;
        }
        else
        {
            AnimationController.SetMoveAndDirection(IsGettingUp() ? default : (Position - OldPosition).AsVector2());
        }

        OldPosition = Position;
    }

    /// <summary>Whoever gets up slides to the edge first, and only walks on the floor.</summary>
    private bool IsGettingUp() =>
        Position != OldPosition && _peepAnimationController is { IsSeated: true }
        && ObjectLook.FindToSlideOn(Position.AsVector2()) is not null;

    /// <summary>The dead stay where their bed was.</summary>
    internal override void LosePlace()
    {
        if (!IsDead())
        {
            BreakOff();
            // The next plan may begin without a walk.
            _peepAnimationController?.IsSeated = false;
            return;
        }

        ReleaseSemaphore();
        planObject = currentObject = null;
        SetPosition(HvGrid.Instance.NearestWalkable(Position));
        UpdateCurrentNode();
    }

    /// <summary>Whoever is paid would go home with the work undone, and looks for what is left of it instead.</summary>
    internal override void BreakOff()
    {
        if (WorkerJob.OfPaid(villagerType) is { } job)
            StartPlan(job);
        else
            GiveUp();
    }

    /// <summary>Only the plan for being dead keeps running.</summary>
    private void LieDead()
    {
        if (villagerType == VillagerType.normal && GetBev() != "BeingDead")
            GiveUp();
        DoPlanLoop();
    }
}
