using System.Numerics;

// What happens when somebody dies.
public partial class VillagerManager
{
    private static readonly string[] _mourningBehaviours = ["MourningTheDead", "MournPetGrave"];

    /// <param name="deadIndex">How many others have already died at the same time.</param>
    public void StartMourningForVillagers(AbstractVillager deadVillager, int deadIndex)
    {
        if (deadIndex == 0)
            MakeAllVillagersDoIt(deadVillager is Pet ? "MournPetGrave" : "MourningTheDead", 0, int.MaxValue, VillagerGender.none, 0);
        deadVillager.StartPlan(deadVillager is Pet ? "Pet-BeingDead" : "BeingDead");
    }

    /// <param name="peep">Not used: one mourning at a time.</param>
    private bool IsMourning(AbstractVillager peep) =>
        Array.Exists(_mourningBehaviours, plan => GetVillagerDoing(plan, includeTempWorkers: false, isRandom: false, Vector3.Zero) != null);
}
