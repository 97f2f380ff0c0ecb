using System.Numerics;
using Engine;
using GamePlay.PlanSteps;
using Metadata;
using Navigation;
using Screens;

// Steps that change how a person is drawn, open screens, or lead to something special.
public partial class Villager
{
    /// <summary>Seconds for which somebody with a window to show waits until the player has closed another.</summary>
    private const double PlayerPatience = 60;

    [PlanStep("Fade In")]
    public void UpdateFadeIn() => Fade(1);

    [PlanStep("Fade Out")]
    public void UpdateFadeOut() => Fade(0);

    [PlanStep("setAlpha")]
    public void SetAlpha()
    {
        PlanStepsData data = CurrentStep!.data;
        if (_peepAnimationController is { } rig)
            _ = data.miscStr switch
            {
                "Body" => rig.BodyAlpha = data.miscFloat,
                "Head" => rig.HeadAlpha = data.miscFloat,
                "Leg" => rig.LegAlpha = data.miscFloat,
                _ => rig.Alpha = data.miscFloat,
            };
        StepFinished();
    }

    [PlanStep("make ghost")]
    public void UpdateMakeGhost()
    {
        VillagerManager.Instance.SpawnGhost(this);
        StepFinished();
    }

    /// <summary>Runs after the nearest butterfly, or puts the net away. Both replace this plan.</summary>
    [PlanStep("find butterfly")]
    public void UpdateFindButterfly()
    {
        ButterflyPassive? butterfly = Island.instance.GetTargetsType<ButterflyPassive>()
            .MinBy(one => RoomManager.GetDistanceBetween(one.Transform.Position, Position));
        StartPlan(butterfly == null ? "putNetBack" : "chaseButterfly");
        planObject = butterfly;
        if (butterfly != null)
            SetCurrentObject(butterfly, forgetPlans: false, triggerAbort: true, doPlan: false, ignoreCarrying: true);
    }

    [PlanStep("swing net")]
    public void UpdateSwingNet()
    {
        Log.Error("Need to implement this! UpdateSwingNet");
        StepFinished();
    }

    /// <summary>Answers the phone, or calls somebody who offers a service.</summary>
    [PlanStep("trigger phone dialog")]
    public void UpdateTriggerPhoneDialog() => ShowWhenFree(() =>
    {
        if (DataStorage.IsPhoneRinging)
        {
            ScreenManager.Instance.GetScreenInstance<IslandEventMenu>().SetData(DataStorage.GetPhoneEvent());
            DataStorage.ResetPhoneCall();
            Log.Info("Phone Answered");
        }
        else
        {
            ScreenManager.Instance.GetScreenInstance<PhoneServiceScreen>().Open();
        }
    });

    [PlanStep("trigger furniture sets menu")]
    public void UpdateTriggerFurnitureSetsMenu() => ShowWhenFree(FurnitureSetsMenu.Show);

    [PlanStep("write to player")]
    public void UpdateWriteToPlayer() => ShowWhenFree(() => GameSave.DailyEmail.Show(this));

    [PlanStep("write resort story")]
    public void UpdateWriteResortStory() => ShowWhenFree(() => ResortEmailScreen.ShowNextStory(EmailMessage.ResortPeepEmail, this));

    [PlanStep("read mail")]
    public void UpdateReadMail() => ShowWhenFree(() => DataStorage.ShowEmailMessage(this));

    /// <summary>Moves the person to the nearest free cell; does nothing if there isn't one.</summary>
    public void TeleportGhostGirl(Vector3 dest)
    {
        if (HvGrid.Instance.FindNearestNodeAt(dest, node => node.IsWalkable, NodeSearch) is not { } node)
            return;
        SetPosition(node.WorldPosition);
        UpdateCurrentNode();
    }

    public void UpdateEffectStep(string effect)
    {
        (Vector2 place, Vector3 range) = GetStepPosition();
        Vector3 origin = (GetStepObject(ignoreCurrent: true) ?? this).Transform.Position;
        EffectsController.Spawn(effect, origin + new Vector3(place + Spread(range), 0));
        StepFinished();
    }

    private void Fade(float seconds)
    {
        if (_peepAnimationController is not { } rig)
        {
            StepFinished();
            return;
        }

        CurrentPlanStepState ??= new FadeStep(rig, seconds, CurrentStep!.data.miscFloat2);
        if (CurrentPlanStepState.UpdatePlan())
            StepFinished();
    }

    /// <summary>Opens a window once the player has time. If the player doesn't come, life goes on without it.</summary>
    private void ShowWhenFree(Action open)
    {
        DateTime now = GameSystem.GetGameDateTime();
        if (jobStepStartedAt == default)
            jobStepStartedAt = now;
        if (!ScreenManager.IsBusy)
            open();
        else if ((now - jobStepStartedAt).TotalSeconds < PlayerPatience)
            return;
        StepFinished();
    }
}
