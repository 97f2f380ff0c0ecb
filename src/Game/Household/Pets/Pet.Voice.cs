// The sounds that pets make.
public partial class Pet
{
    private static readonly Dictionary<PetType, List<string>> s_liftedSounds = new()
    {
        [PetType.Cat] = ["CatPickedUp"],
        [PetType.Dog] = ["DogPickUp", "DogPickUp2", "DogPickUp3"],
        [PetType.Turtle] = ["TurtlePickup", "TurtlePickup2", "TurtlePickup3"],
        [PetType.Axolotl] = ["TurtlePickup", "TurtlePickup2", "TurtlePickup3"],
        [PetType.Rodent] = ["RodentPickedUp", "RodentPickedUp2", "RodentPickedUp3"],
        [PetType.Horse] = ["HorseNeigh"],
        [PetType.Arachnid] = ["PetScratching"],
        [PetType.Bird] = ["BirdTalk"],
    };

    /// <param name="maleSound">Only "oh_#" is supported; anything else is silent.</param>
    public override string GetVocalization(string maleSound) => maleSound == "oh_#" ? s_liftedSounds[Type].GetRandom()! : "";

    /// <summary>A looping sound, such as a purr, lasts until the next sound or the end of the plan.</summary>
    public override SoundSource? PlaySound(string sound_collection, bool ignoreLoc)
    {
        StopSound();
        SoundSource? sound = base.PlaySound(sound_collection, ignoreLoc);
        if (sound is { soundInfo.Loop: true })
            currentSounds.Add(sound);
        return sound;
    }

    /// <summary>An occasion such as "Happy" becomes a sound of the breed; any other name is a sound already.</summary>
    protected override string SoundFor(string name) =>
        _petBreedDataObject?.SoundContainer?.TryGetRandomClipForKey(name, out string? sound) == true ? sound ?? "" : name;
}
