/// <summary>Whom a service is for.</summary>
public enum PeepUpgradeType
{
    None = 0,
    Adult = 1,
    Kid = 2,
    All = 3,
    Pet = 4,
}
