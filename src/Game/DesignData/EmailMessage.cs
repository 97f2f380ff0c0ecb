namespace Metadata;

/// <summary>The kinds of e-mail. The numbers are saved.</summary>
public enum EmailMessage
{
    None = 0,
    IslandEvent = 1,
    Dating = 2,
    FromCollegeKid = 3,
    AdoptKidSuccess = 4,
    AdoptKidFailureBeds = 5,
    AdoptKidFailureSalary = 6,
    AdoptKidFailureSituation = 7,
    AdoptKidFailureMaxKids = 8,
    NumberOf = 9,
    ResortEvent = 10,
    ResortPeepEmail = 11,
}
