using System.Numerics;
using Engine;

// Steps that affect the surroundings: props, furniture, sounds, effects and on-screen messages.
public abstract partial class AbstractVillager
{
    [PlanStep("set behavior label")]
    public void UpdateBehaviorLabel()
    {
        SetCurrentThought(OneOf(CurrentStep!.data.miscStr), Identifier, currentObject?.Identifier);
        StepFinished();
    }

    [PlanStep("dealer say")]
    public void UpdateDealerSay()
    {
        string target = currentObject?.Identifier ?? "";
        EventManager.Game.OnDealerSay(new StatusReport(Identifier, target, OneOf(CurrentStep!.data.miscStr), important: false, null));
        StepFinished();
    }

    /// <summary>Hides the plan's furniture until the end of the plan at the latest.</summary>
    [PlanStep("hide furniture")]
    public void UpdateHideFurniture()
    {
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
        if (CurrentStep!.data.miscStr == PlanObjectTarget)
            planObject?.TurnOff();
        StepFinished();
    }

    [PlanStep("activate prop")]
    public void UpdateActivateProp()
    {
        string prop = CurrentStep!.data.miscStr;
        if (prop.StartsWith(PlanObjectPrefix, StringComparison.Ordinal))
            planObject?.ActivateProp(prop[PlanObjectPrefix.Length..]);
        else if (!prop.StartsWith(PlanRoomPrefix, StringComparison.Ordinal))
            EventManager.Game.OnPropActivate(prop == "planProp" && planProp.Length > 0 ? planProp : prop);
        else if (planRoom is { } room)
            room.ActivateProp(prop[PlanRoomPrefix.Length..]);
        else
            Log.Error($"planRoom is NULL and it shouldn't be.{GetBev()}");
        StepFinished();
    }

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
                    : SoundFor(OneOf(CurrentStep.data.miscStr)),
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
}
