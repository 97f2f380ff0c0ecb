/// <summary>Furniture that a pet can be dropped on.</summary>
internal static class PetFurniture
{
    /// <summary>The plan is "PetUsing" and the piece's object type; a piece without such a plan has nothing for pets.</summary>
    public static void AddTo(InteractiveObject thing)
    {
        string plan = "PetUsing" + thing.ObjectType;
        if (DataStorage.FindPlan(plan) is not null)
            thing.hotSpotPetPlanID = plan;
    }
}
