using UI;

/// <summary>The resort's rubbish bin.</summary>
public sealed class ResortGarbageIntObject : StationaryInteractiveObject
{
    public override void TouchStart(GameInputControl handler)
    {
        if (SelectedThing is { } thing and not ClothingTabItem)
        {
            thing.ThrowAway();
            return;
        }

        Say($"{Utils.Localize("eSayTrashLevel")} {GameSave.ResortGarbageCount}");
        PlaySound("TrashcanLid", false);
        handler.SkipThisObject();
    }

    public override string GetObjectPlan(AbstractVillager villager, out Room? pRoom, out InteractiveObject? pObject)
    {
        pRoom = null;
        pObject = null;
        return villager is not Villager ? "" : GameSave.ResortGarbageCount < 0 ? "ConfusedTrashIsEmpty" : "TakingOutResortTrash";
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        if (GameSave.ResortGarbageCount == GameSave.TitleFlagGarbageDefaults("h2Garbage", "", true).GarbageCanMax)
            ActivateProp("Flies");
    }
}
