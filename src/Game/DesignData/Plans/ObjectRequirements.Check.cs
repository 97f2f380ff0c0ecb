public partial class ObjectRequirements
{
    /// <param name="failure">A short reason.</param>
    public bool MeetsRequirement(AbstractVillager villager, out string failure)
    {
        failure = "";
        return true;
    }
}
