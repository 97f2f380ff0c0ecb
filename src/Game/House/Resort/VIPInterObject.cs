using Engine;

/// <summary>The tent of the guests' lounge, with a sign that tells whether the lounge is open.</summary>
public sealed class VIPInterObject : StationaryInteractiveObject
{
    public VIPInterObject() => hotSpotPlanID = Decide;

    private Room? Lounge => Owner.GetInParents<Room>().Ref();

    private bool IsClosed => Lounge?.roomID == "VIP_Closed";

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failreason = failicon = "";
        if (source is not Villager person)
            return "";
        person.EnterAnyTent(IsClosed ? "VIPClosed-plan" : "Sub-VIPInsideTent");
        return failreason = ArrangedAlready;
    }

    /// <summary>A knock brings out all who rest in it.</summary>
    public override void Touched(GameInputControl handler)
    {
        if (IsClosed)
            NewMenuController.instance?.openSpecialUpgradeMenuAt(0);
        Say(Utils.Localize(IsClosed ? "ClickingOnTentClosed" : "ClickingOnTentOpen"));
        foreach (Villager inside in VillagerManager.Instance.Everybody.Where(one => one.IsHidden() && one.planRoom == Lounge).ToArray())
            inside.GiveUp();
    }

    protected override void OnStart() => ActivateProp(IsClosed ? "VIP_Closed" : "VIP_Open");
}
