using UI;

/// <summary>A bin for the household's own rubbish, which somebody empties now and then.</summary>
public abstract class RubbishBin : StationaryInteractiveObject
{
    protected abstract int Bags { get; }

    protected abstract int Capacity { get; }

    protected abstract string EmptyingPlan { get; }

    public override void TouchStart(GameInputControl handler)
    {
        if (SelectedThing is null or ClothingTabItem)
            handler.SkipThisObject();
    }

    public override void Touched(GameInputControl handler)
    {
        if (SelectedThing is { } thing and not ClothingTabItem)
        {
            thing.ThrowAway();
            return;
        }

        Say($"{Utils.Localize("eSayTrashLevel")} {Bags}");
        PlaySound("TrashcanLid", ignoreLoc: false);
    }

    public override string GetObjectPlan(AbstractVillager villager, out Room? pRoom, out InteractiveObject? pObject)
    {
        pRoom = null;
        pObject = null;
        return villager is not Villager ? "" : Bags < 0 ? "ConfusedTrashIsEmpty" : EmptyingPlan;
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        if (Bags == Capacity)
            ActivateProp("Flies");
    }
}
