public abstract partial class AbstractVillager
{
    public bool HasCarryingObject(string id) => false;
}
