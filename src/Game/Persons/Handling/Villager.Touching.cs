using System.Numerics;
using Engine;

/// <content>Being dragged by the player: picked up, swinging, held over objects.</content>
public partial class Villager
{
    /// <summary>The hand holds a grown person by the collar, this far above the place where the feet would land.</summary>
    internal const float CollarHeight = 62;

    private bool GetsItem => !IsTempWorker && this.LivesHere() && InventoryBar.SelectedClickable != null;

    /// <summary>Whether they have begun a piece. It also leads to the phone or a shelf, where nobody looks busy.</summary>
    internal bool IsAtPieceOfWork => this.IsAtWork() && Plans[0].HasBegun();

    public override void TouchStart(GameInputControl handler)
    {
        if (isHidden && !GetsItem)
            handler.SkipThisObject();
        else if (IsAlive() && Exists(checkLeftHome: true))
            DragOffset = Vector3.Zero;
    }

    /// <summary>Gives them the selected item of the inventory bar, or selects them.</summary>
    public override void Touched(GameInputControl handler)
    {
        VillagerPlan? wayBack = MealDecisions.WayBackOf(this);
        if (!(GetsItem && DispatchRotatingSundry()) && !isHidden)
            Select();
        EatUpAfterwards(wayBack);
    }

    /// <summary>Sweets cost nobody their dinner. Whoever is scolded stays away from it.</summary>
    private void EatUpAfterwards(VillagerPlan? wayBack)
    {
        if (MealDecisions.WayBackOf(this) is null && GetBev() != "RunAway")
            DoAfterwards(wayBack);
    }

    private void Select() => EventManager.Game.OnVillagerSelected(this);

    public virtual void CanDrag(GameInputControl handler)
    {
        if (showDebug)
            Log.Info("can drag");
        if (!IsAlive() || isHidden || status is not { tempWorker: false, leftHome: false, leavingHome: false } || this.HasGhostToy())
            return;
        if (TripForbidsLifting())
        {
            EventManager.Game.OnDealerSay(new StatusReport("famtrip", Utils.Localize("FT_PeepPickUpDisabled"), null));
            return;
        }

        Select();
        SayIfTakenFromWork();
        Lift(handler);
    }

    /// <summary>Follows the pointer, swinging, and shows a thought about the object underneath.</summary>
    public virtual bool Drag()
    {
        if (!FollowPointer(CollarHeight * (_peepAnimationController?.BodyScale ?? 1)))
            return true;
        UpdateHoldingPosition();
        ThinkAbout(GameController.WithinPointOfInterest(Transform));
        return true;
    }

    /// <summary>Starts a plan for something that the player gives them.</summary>
    private void TakeTimeFor(string plan)
    {
        SayIfTakenFromWork();
        StartPlan(plan);
    }

    /// <summary>To be called before the player has them do something else: a piece of work that they have begun is lost.</summary>
    private void SayIfTakenFromWork()
    {
        if (IsAtPieceOfWork)
            this.Remark("eSayTakenFromWork");
    }

    private static bool TripForbidsLifting() => GameSystem.ActiveGameControl?.GameScene == GameScenes.FAMILYTRIP
        && FamilyTripController.CurrentEventDefinition is { peepPickUpEnabled: false };
}
