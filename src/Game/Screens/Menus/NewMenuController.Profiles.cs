/*
 * Switches the two profile objects on and off and keeps one selection shared by persons and pets.
 * Opening or closing does nothing while the object is unset or destroyed.
 */
using Engine;

/// <content>Profiles of persons and pets, and the recipient of treats bought from them.</content>
public partial class NewMenuController
{
    /// <summary>
    /// Reads as null once the selected villager has been destroyed.
    /// </summary>
    private AbstractVillager? selectedVillager { get => field.Ref(); set; }

    public SceneObject? profileMenu { get; set; }

    public SceneObject? petProfileMenu { get; set; }

    public void openProfileMenu() => profileMenu.Ref()?.SetActive(true);

    public void closeProfileMenu() => profileMenu.Ref()?.SetActive(false);

    public void openPetProfileMenu() => petProfileMenu.Ref()?.SetActive(true);

    public void closePetProfileMenu() => petProfileMenu.Ref()?.SetActive(false);

    public void SetSelectedVillager(AbstractVillager? vill) => selectedVillager = vill;

    /// <summary>
    /// Null if a pet is selected, just as GetSelectedPet is null for a person.
    /// </summary>
    public Villager? GetSelectedVillager() => selectedVillager as Villager;

    public Pet? GetSelectedPet() => selectedVillager as Pet;
}
