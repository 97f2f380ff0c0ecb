/// <summary>A named choice of plans, each with its weight.</summary>
public class UniqueBehaviours
{
    public string Name = "";
    public Dictionary<string, int> Behaviours = [];
}
