/// <summary>Who may use an object, and what they must be carrying.</summary>
public partial class ObjectRequirements
{
    public int minAge;
    public int maxAge = 200;
    public bool pregnant;
    public bool ignorePregnant;
    public bool notCarryingAnything = true;
    public List<string> items = [];
    public List<string> objects = [];
}
