/// <summary>
/// Wraps the goals in one object, serialised whole into the save.
/// </summary>
public sealed class HeritageGoalContainer
{
    public List<HeritageGoal> Goals = [];
}
