/// <summary>The kitchen's fridge.</summary>
public sealed class HotspotFridge : StationaryInteractiveObject
{
    private const int Hungry = 30;

    public override string GetObjectPlan(AbstractVillager villager, out Room? pRoom, out InteractiveObject? pObject)
    {
        pRoom = null;
        pObject = null;
        if (villager is not Villager person)
            return "";
        return AnswerBreakdown(person) ?? (person.Hunger > Hungry ? "LookingForSnacksDispatch" : "");
    }

    public override void Touched(GameInputControl handler)
    {
        // What lies on the table is put away in here.
        if (SelectedThing is Groceries && KitchenTableIntObject.instance is { } table)
        {
            table.Touched(handler);
            return;
        }

        EventManager.Game.OnPropActivate("Fridge");
        string amount = Utils.NumberFormat(GameSave.GetCurrency(Currency.Food));
        Say($"{Utils.Localize("eSayFoodLevel")} {amount}");
    }
}
