public partial class VillagerSkills
{
    /// <summary>One step up in the career.</summary>
    public void AdvanceCareer(Villager person, bool includePay, bool forcePromotion, bool fromBehaviour)
    {
    }
}
