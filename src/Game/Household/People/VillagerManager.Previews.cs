// Preview persons and pets for screens. They are neither simulated nor saved.
public partial class VillagerManager
{
    private Villager? _newVillagerPreview;

    /// <summary>Shows a random person as the next candidate.</summary>
    public void GenerateRandomVillager(bool child) =>
        _newVillagerPreview = CreatePreviewVillager(GenerateRandomVillagerSave(child), isGhost: false);

    public Villager? CreatePreviewVillager(VillagerSave? status, bool isGhost)
    {
        if (status is null)
            return null;
        Villager preview = MakePerson(status.gender, isGhost);
        preview.Owner.Name = $"Villager_{status.id:D3}_{EnumConvert.ToStringName(status.gender)}";
        preview.SetupLoad(status, dummy: true);
        return preview;
    }

    public Pet? CreatePreviewPet(PetSave? status)
    {
        if (status is null || MakePet(status) is not { } preview)
            return null;
        preview.SetupLoad(status, dummy: true);
        return preview;
    }
}
