/// <summary>One person: somebody of the household, a guest, a hired worker or a ghost.</summary>
public partial class Villager : AbstractVillager
{
    public VillagerSave? status = new();

    public VillagerType villagerType = VillagerType.none;

    public override ISaveData? SaveData => status;

    public VillagerSave? GetStatus() => status;

    public override string Identifier => $"Villager_{ID:D3}";

    public override string ObjectType => "Villager";

    public string FirstName => status?.FirstName ?? "";

    public string LastName => status?.LastName ?? "";

    public VillagerType TypeOfVillager => villagerType;

    /// <summary>Hired or visiting: never part of the saved household.</summary>
    public bool IsTempWorker => status!.tempWorker;

    /// <summary>The job that a hired worker is here for.</summary>
    public string TypeOfWork
    {
        get => status?.typeOfWorker ?? "";
        set => status!.typeOfWorker = value;
    }

    public override void ForceSave()
    {
        if (status is { tempWorker: false } && !IsDummy)
            GameSave.Villagers.SetObject(status);
    }
}
