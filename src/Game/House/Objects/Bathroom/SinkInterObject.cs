/// <summary>A bathroom's sink.</summary>
public partial class SinkInterObject : BathroomFixture
{
    private static readonly string[] s_plans = ["BrushTeeth", "BrushingHair", "Flossing", "WashingHair", "AdmiringSelf", "ApplyingDeo"];

    public override string GetObjectPlan(AbstractVillager villager, out Room? pRoom, out InteractiveObject? pObject)
    {
        pRoom = null;
        pObject = null;
        if (villager is not Villager person)
            return "";
        if (AnswerTrouble(person) is { } answer)
            return answer;
        pRoom = myBathroom;
        pObject = this;
        if (person.HasSymptoms(VillagerSymptom.hiccup))
            return "BathroomDrinkWater";
        string plan = s_plans[RandomController.GetInt(s_plans.Length, 0)];
        return plan == "BrushTeeth" && !FurnitureOnMapManager.Instance.FindFurniture("ToothbrushStd", Transform.Position, out _)
            ? "BrushingHair"
            : plan;
    }

    public override void Touched(GameInputControl handler)
    {
        ActivateProp("SinkWater");
    }
}
