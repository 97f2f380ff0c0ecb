public partial class Villager
{
    /// <summary>Both stop what they are doing and enjoy each other.</summary>
    public void InteractWithPet(Pet pet)
    {
        bool isWithSomebody = PersonalSpace.IsWithSomebody(pet, this);
        pet.StartPlan("Petting");
        StartPlan("Petting");
        PetItemHandler("Petting", "Sub-PetPettingVillager", "Sub-PetPettingPet", pet);
        if (isWithSomebody)
            // Both can stroke it where it is.
            pet.StopHere();
    }

    /// <summary>Calls a pet, which comes.</summary>
    /// <param name="target">Null for any available pet.</param>
    internal Pet? ConnectToPet(Pet? target)
    {
        if ((target ?? PetCareDecisions.ChoosePet(this)) is not { } pet)
            return null;
        currentObject = planObject = pet;
        PlaySound("Bird6", ignoreLoc: true);
        pet.StartPlan("GoToPlanObject");
        pet.planObject = pet.currentObject = this;
        pet.SetCurrentThought("eSayMeetingPeep", Identifier, Identifier);
        this.Insert("DoBabyExchange-2");
        SetCurrentThought("eSayMeetingPet", Identifier, pet.Identifier);
        return pet;
    }

    /// <summary>Uses an item on a pet. The person and the pet each get a plan.</summary>
    internal void PetItemHandler(string label, string myBev, string petBev, Pet? useThisPet)
    {
        if (ConnectToPet(useThisPet) is not { } pet)
            return;
        InsertLabelPlanSetpAtEnd(label + pet.Type);
        this.Append("MoveToTheLeft");
        pet.InsertPlanAtEnd(petBev);
        HandItemTo(pet);
        this.Append(myBev);
    }
}
