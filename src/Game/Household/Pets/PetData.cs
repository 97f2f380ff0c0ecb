public class PetData
{
    public int minPetBowls = 2;
    public int maxPetBowls = 5;
}
