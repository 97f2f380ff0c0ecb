public partial class Villager
{
    /// <summary>Both stop what they are doing and enjoy each other.</summary>
    public void InteractWithPet(Pet pet)
    {
        SetIdlePlanWithObject("Petting", pet, true, true);
        pet.SetIdlePlanWithObject("Petting", this, true, true);
    }
}
