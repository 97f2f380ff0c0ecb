// Children are born when their time has come.
public partial class Villager
{
    /// <summary>The birth of the children that this person carries.</summary>
    public virtual void SimPregnancy()
    {
    }
}
