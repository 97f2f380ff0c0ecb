using Engine;

namespace Screens;

/// <summary>Asks once more before a pet leaves for good.</summary>
public sealed partial class AbandonPetMenu : AbstractScreen
{
    private Pet? pet;

    public void SetData(Pet pet)
    {
        this.pet = pet;
        m_text.Text = Utils.Localize("AbandonPet").Replace("[name]", pet.Name, StringComparison.Ordinal);
        keepText.Text = Utils.Localize("KeepPet").Replace("[name]", pet.Name, StringComparison.Ordinal);
    }

    public void AbandonPet()
    {
        pet.Ref()?.AbandonPet();
        Close();
    }
}
