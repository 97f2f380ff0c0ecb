/// <summary>One person.</summary>
public partial class Villager : AbstractVillager
{
    /// <summary>Hired or visiting: never part of the saved household.</summary>
    public bool IsTempWorker => false;
}
