using System.Numerics;
using Engine;

// Steps that affect the surroundings: props, furniture, sounds, effects and on-screen messages.
public abstract partial class AbstractVillager
{
    [PlanStep("set behavior label")]
    public void UpdateBehaviorLabel()
    {
        SetCurrentThought(AnyEntryOf(CurrentStep!.data.miscStr), Identifier, currentObject?.Identifier);
        StepFinished();
    }

    [PlanStep("dealer say")]
    public void UpdateDealerSay()
    {
        string target = currentObject?.Identifier ?? "";
        EventManager.Game.OnDealerSay(new StatusReport(Identifier, target, AnyEntryOf(CurrentStep!.data.miscStr), important: false, null));
        StepFinished();
    }

    /// <summary>Hides the plan's furniture until the end of the plan at the latest.</summary>
    [PlanStep("hide furniture")]
    public void UpdateHideFurniture()
    {
        if (planObject is { Owner.ActiveSelf: false } && planObject != hiddenObject)
        {
            // Somebody else was quicker, and has it now.
            if (IsDoingAsTold)
                Hotspot.Say(Identifier, Utils.Localize("eSayTaken"));
            BreakOff();
            return;
        }

        hiddenObject?.Owner.SetActive(true);
        if (CurrentStep!.data.miscStr == PlanObjectTarget)
            hiddenObject = planObject;
        if (hiddenObject is not { } hidden)
        {
            Log.Error("Hide furniture hasn't been implement for anythign other than the planObject");
            StepFinished();
            return;
        }

        hidden.Owner.SetActive(false);
        if (TimedStep("", headFollowsAnim: true))
            StepFinished();
    }

    [PlanStep("show furniture")]
    public void UpdateShowFurniture()
    {
        hiddenObject?.Owner.SetActive(true);
        hiddenObject = null;
        (planObject as AnimatedObject)?.Init();
        if (TimedStep("", headFollowsAnim: true))
            StepFinished();
    }

    [PlanStep("activate furniture")]
    public void UpdateActivateFurniture()
    {
        if (CurrentStep!.data.miscStr == PlanObjectTarget)
            planObject?.TurnOn();
        StepFinished();
    }

    [PlanStep("deactivate furniture")]
    public void UpdateDeactivateFurniture()
    {
        if (CurrentStep!.data.miscStr == PlanObjectTarget && !IsOnForOthers("activate furniture"))
            planObject?.TurnOff();
        StepFinished();
    }

    [PlanStep("activate prop")]
    public void UpdateActivateProp() => SwitchProp(isOn: true);

    /// <returns>This character's equivalent of the given male voice sound.</returns>
    public virtual string GetVocalization(string maleSound) => maleSound;

    [PlanStep("sound on")]
    public virtual void UpdateSoundOn()
    {
        string[] names = CurrentStep!.data.miscStr.Split(',');
        if (names is [""])
            StopSound();
        else
            PlaySound(
                names is [var first, var second] && first.StartsWith("GetVocalization", StringComparison.Ordinal)
                    ? second
                    : SoundFor(AnyEntryOf(CurrentStep.data.miscStr)),
                ignoreLoc: false);
        StepFinished();
    }

    /// <summary>The sound that this character makes for a name in a plan.</summary>
    protected virtual string SoundFor(string name) => name;

    [PlanStep("sound off")]
    public void UpdateSoundOff()
    {
        StopSound();
        StepFinished();
    }

    [PlanStep("spawn anim")]
    public void UpdateSpawnAnim() => SpawnAnim(Vector3.Zero);

    [PlanStep("spawn anim at villager")]
    public void UpdateSpawnAnimAtVillager() => SpawnAnim(Position);

    /// <summary>Shows an effect after some frames.</summary>
    private void SpawnAnim(Vector3 origin)
    {
        PlanStepsData data = CurrentStep!.data;
        if (jobStepStartedAt == default)
        {
            jobStepStartedAt = GameSystem.GetGameDateTime();
            tempCounter = data.miscInt;
        }

        if (tempCounter >= 1)
        {
            tempCounter--;
            return;
        }

        (Vector2 place, Vector3 range) = GetStepPosition();
        EffectsController.Spawn(data.miscStr, origin + new Vector3(place + Spread(range), 0));
        StepFinished();
    }

    /// <summary>Switches the prop that the step names: of the plan's object, of its room, or else of the house.</summary>
    protected void SwitchProp(bool isOn)
    {
        if (isOn || !IsOnForOthers("activate prop"))
            SwitchProp(CurrentStep!.data.miscStr, isOn);
        StepFinished();
    }

    /// <summary>
    /// Whether somebody else has also switched on what the current step switches off, and still uses it. The last of them switches it off.
    /// </summary>
    /// <param name="on">The action that the current step undoes.</param>
    private bool IsOnForOthers(string on)
    {
        (string thing, string off) = (CurrentStep!.data.miscStr, CurrentStep.action);
        return VillagerManager.Instance.Everybody.Any(other => other != this
            && (!thing.StartsWith(PlanObjectTarget, StringComparison.Ordinal) || other.planObject == planObject)
            && (!thing.StartsWith(PlanRoomPrefix, StringComparison.Ordinal) || other.planRoom == planRoom)
            && other.Plans.FirstOrDefault()?.HasOn(thing, on, off) == true);
    }

    /// <summary>
    /// What a plan that is broken off has taken from its piece comes back, such as a guitar to its stand. A machine that isn't repaired
    /// yet burns again, and a room in which a child has played with the switch isn't left in the dark.
    /// </summary>
    private void PutBack(ActivePlan? brokenOff)
    {
        if (brokenOff is not { plan.steps: { } steps, step: var reached })
            return;
        foreach (PlanSteps taking in steps.Take(reached).Where(static step => step.action == "deactivate prop"))
        {
            string prop = taking.data.miscStr;
            if (prop.StartsWith(PlanObjectPrefix, StringComparison.Ordinal)
                && planObject?.IsUsuallyShown(prop[PlanObjectPrefix.Length..]) == true
                && !planObject.PropIsActive(prop[PlanObjectPrefix.Length..]))
                SwitchProp(prop, isOn: true);
        }

        PlanSteps[] switching = [.. steps.Take(reached).Where(static step => step.action == "toggle light switch")];
        if (switching.Length % 2 == 1)
            LightSourceManager.Present?.ToggleSwitch(switching[^1].data.miscStr);
    }

    private void SwitchProp(string prop, bool isOn)
    {
        if (prop.StartsWith(PlanObjectPrefix, StringComparison.Ordinal))
            SwitchPropOf(planObject, prop[PlanObjectPrefix.Length..], isOn);
        else if (prop.StartsWith(PlanRoomPrefix, StringComparison.Ordinal))
            SwitchPropOf(planRoom, prop[PlanRoomPrefix.Length..], isOn);
        else
            SwitchPropOfHouse(prop == "planProp" && planProp.Length > 0 ? planProp : prop, isOn);
    }

    private static void SwitchPropOf(InteractiveObject? thing, string prop, bool isOn)
    {
        if (isOn)
            thing?.ActivateProp(prop);
        else
            thing?.DeactivateProp(prop);
    }

    private void SwitchPropOf(Room? room, string prop, bool isOn)
    {
        if (room is null)
        {
            Log.Error($"planRoom is NULL and it shouldn't be.{GetBev()}");
        }
        else if (isOn)
        {
            room.ActivateProp(prop);
        }
        else
        {
            room.DeactivateProp(prop);
            EventManager.Game.OnRoomPropDeactivate(prop);
        }
    }

    private static void SwitchPropOfHouse(string prop, bool isOn)
    {
        if (isOn)
            EventManager.Game.OnPropActivate(prop);
        else
            EventManager.Game.OnPropDeactivate(prop);
    }
}
