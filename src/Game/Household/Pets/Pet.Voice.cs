using Engine;

// The sounds that pets make when picked up.
public partial class Pet
{
    private static readonly Dictionary<PetType, List<string>> s_liftedSounds = new()
    {
        [PetType.Cat] = ["CatPickedUp"],
        [PetType.Dog] = ["DogPickUp", "DogPickUp2", "DogPickUp3"],
        [PetType.Turtle] = ["TurtlePickup", "TurtlePickup2", "TurtlePickup3"],
        [PetType.Axolotl] = ["TurtlePickup", "TurtlePickup2", "TurtlePickup3"],
        [PetType.Rodent] = ["RodentPickedUp", "RodentPickedUp2", "RodentPickedUp3"],
    };

    /// <param name="maleSound">Only "oh_#" is supported; anything else is silent.</param>
    public override string GetVocalization(string maleSound)
    {
        if (maleSound != "oh_#")
            return "";
        if (s_liftedSounds.TryGetValue(Type, out List<string>? sounds))
            return sounds.GetRandom()!;
        Log.Error($"No Pickup sound for pet type {Type}");
        return "";
    }
}
