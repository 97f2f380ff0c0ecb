using Engine;

/// <content>Profiles of persons and pets, and the recipient of treats bought from them.</content>
public partial class NewMenuController
{
    private AbstractVillager? selectedVillager { get => field.Ref(); set; }

    /// <summary>The scene's instance, or null.</summary>
    public static NewMenuController? instance => s_instance.Value;

    public SceneObject? profileMenu { get; set; }

    public SceneObject? petProfileMenu { get; set; }

    public static bool Exists() => instance != null;

    public void openProfileMenu() => profileMenu.Ref()?.SetActive(true);

    public void closeProfileMenu() => profileMenu.Ref()?.SetActive(false);

    public void openPetProfileMenu() => petProfileMenu.Ref()?.SetActive(true);

    public void closePetProfileMenu() => petProfileMenu.Ref()?.SetActive(false);

    public void SetSelectedVillager(AbstractVillager? vill) => selectedVillager = vill;

    public Villager? GetSelectedVillager() => selectedVillager as Villager;

    public Pet? GetSelectedPet() => selectedVillager as Pet;

    // The current house's controller becomes the instance.
    protected override void OnEnabled() => s_instance.Set(this);

    protected override void OnRemoved()
    {
        EventManager.Game.RoomManagerLoaded -= UI.Store.StoreSetup.Run;
    }
}
