/*
 * Brings villagers and pets together, for petting, using items and welcoming a new pet.
 * PetItemHandler goes through ConnectToPet, which points villager and pet at each other through
 * planObject and currentObject, and then gives both their closing plans. Where no pet is named,
 * ChoosePet draws one that is available and gives up if there is none.
 */
using Engine;
using Tessel.Extensions;

public partial class Villager
{
    /// <summary>Both stop what they are doing and enjoy each other.</summary>
    public void InteractWithPet(Pet pet)
    {
        pet.StartPlan("Petting");
        StartPlan("Petting");
        PetItemHandler("Petting", "Sub-PetPettingVillager", "Sub-PetPettingPet", pet);
    }

    /// <summary>Any pet that has time becomes what the plan is about.</summary>
    internal Pet? ChoosePet()
    {
        Pet? pet = VillagerManager.Instance.GetOtherAvailablePets(this).Random().Ref();
        if (pet is null)
            GiveUp();
        else
            currentObject = planObject = pet;
        return pet;
    }

    internal void CheckPet()
    {
        // Draws from all pets, not just the available ones, and sets only currentObject, so
        // planObject stays as it was.
        if (VillagerManager.Instance.Pets.Random().Ref() is not { } pet)
        {
            GiveUp();
            return;
        }

        currentObject = pet;
        InsertLabel("LookingForTarget");
    }

    /// <summary>Calls a pet, which comes.</summary>
    /// <param name="target">None for any that has time.</param>
    internal Pet? ConnectToPet(Pet? target)
    {
        // ChoosePet has already given up when this is null, so callers need only return.
        if ((target ?? ChoosePet()) is not { } pet)
            return null;
        currentObject = planObject = pet;
        PlaySound("Bird6", true);
        pet.StartPlan("GoToPlanObject");
        // Set after the pet's plan has started, since starting a plan may free what was held
        // before.
        pet.planObject = pet.currentObject = this;
        pet.SetCurrentThought("eSayMeetingPeep", Identifier, Identifier);
        Insert("DoBabyExchange-2");
        SetCurrentThought("eSayMeetingPet", Identifier, pet.Identifier);
        return pet;
    }

    /// <summary>Uses something on a pet: each has a plan for it.</summary>
    internal void PetItemHandler(string label, string myBev, string petBev, Pet? useThisPet)
    {
        if (ConnectToPet(useThisPet) is not { } pet)
            return;
        // The pet's type completes the label, so each type needs its own.
        InsertLabelPlanSetpAtEnd(label + pet.Type);
        Append("MoveToTheLeft");
        pet.InsertPlanAtEnd(petBev);
        Append(myBev);
    }

    internal void CelebratePet()
    {
        if (planObject is not Pet pet)
            return;
        // Placed before it is made active, so the pet appears where the villager stands.
        pet.SetPosition(Position);
        pet.Owner.SetActive(true);
        pet.StartPlan("ExploreBackyard");
        AnalyticSystem.ReportEvent("PET.Recieved", new Dictionary<string, object> { ["id"] = pet.Breed, ["type"] = pet.Type.ToString() });
        // Loops over a copy, so the list may change while plans start. This villager gets the
        // celebration appended below instead of started, which keeps its running plan.
        foreach (Villager other in VillagerManager.Instance.villagers.ToArray())
            if (other != this)
                other.StartPlan("Celebrate");
        Append("Celebrate");
    }

    internal void InsertLabel(string thought) =>
        InsertPlanStepIntoCurrent(new PlanSteps { action = "set behavior label", data = new PlanStepsData { miscStr = thought } });
}
