/// <summary>
/// Pairs a behaviours string with an integer weight, as an entry of
/// TripEventDefinition.validBehavioursAndWeights.
/// </summary>
public class behavioursAndWeights
{
    public string behaviours = "";
    public int weights;
}
