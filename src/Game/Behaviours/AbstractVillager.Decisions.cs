public abstract partial class AbstractVillager
{
    /// <summary>Binds the labels of decision steps to what this one does on them.</summary>
    public virtual void SetUpDecisionDictionary()
    {
    }
}
