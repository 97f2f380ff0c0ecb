public enum PetGender
{
    Male = 0,
    Female = 1,
    None = 2,
}
