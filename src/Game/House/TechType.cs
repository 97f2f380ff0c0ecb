/// <summary>The rooms whose equipment helps a career.</summary>
public enum TechType
{
    none = -1,
    kitchen = 0,
    office = 1,
    workshop = 2,
    maxTech = 3,
}
