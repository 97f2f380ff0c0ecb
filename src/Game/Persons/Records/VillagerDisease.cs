/// <summary>What ails a person.</summary>
public partial class VillagerDisease
{
    private const int Symptoms = 7;

    public bool[] symptoms = new bool[Symptoms];

    /// <summary>Game time at which each symptom ends.</summary>
    public DateTime[] symptomsTimer = new DateTime[Symptoms];
    public bool hasInfection;
    public bool hasSevereInfection;

    public void Set(VillagerDisease other)
    {
        symptoms = [.. other.symptoms];
        symptomsTimer = [.. other.symptomsTimer];
        hasInfection = other.hasInfection;
        hasSevereInfection = other.hasSevereInfection;
    }
}
