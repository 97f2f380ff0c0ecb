public abstract partial class AbstractVillager
{
    /// <summary>World units a second for a pace such as "walk" or "run".</summary>
    public virtual int GetSpeed(string speed) => GameSettings.walkSpeed;
}
