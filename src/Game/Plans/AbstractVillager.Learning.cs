// How likely each plan is for this one. Praise and scolding change it for good.
public abstract partial class AbstractVillager
{
    public void InitAI()
    {
    }

    public void LoadLikelihood()
    {
    }

    public void SaveLikelihood()
    {
    }

    public virtual void InvokeScolding()
    {
    }

    /// <param name="addBehavior">Praised directly: with a sound and a jump.</param>
    public virtual void InvokeReward(bool addBehavior)
    {
    }
}
