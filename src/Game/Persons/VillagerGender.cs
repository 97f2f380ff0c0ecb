/// <summary>
/// Tells genders apart, with none for a person without a status.
/// </summary>
public enum VillagerGender
{
    none = -1,
    male = 0,
    female = 1,
}
