using Engine.Interface;

namespace Screens;

/// <summary>All pets of a generation that has more than its bough can hold.</summary>
public sealed class MorePetsPopupScreen : AbstractScreen
{
    private GridLayout _container = null!;

    public override bool DisableScreenUnderneath => false;

    public void SetData(List<PetRecord> pets, int generation) =>
        _container.Refill(pets.OfType<PetRecord>(), pet => FamilyTreeFace.Create(pet, generation));

    protected override void Layout()
    {
        _container = Kit.Grid(5, FamilyTreeFace.Width, FamilyTreeFace.Height, 18);
        _container.Padding = new Padding(10);
        this.With(Popup(
            Kit.Window(Accent.Family, 64,
                Kit.Title("uiTreeMorePets").Top(44, 8, 30, 30),
                Kit.Scroll(isHorizontal: false, _container).Fill(34, 88, 34, 100),
                Kit.Button("uiTreeBack", Theme.Teal, Close).Bottom(58, 26, 160, 160)).At(360, 150, 560, 410),
            Kit.Close(Close).At(896, 132, 42, 42)));
    }
}
