using Engine;
using Engine.Interface;
using Engine.Text;

namespace UI.Store.Pets;

public sealed partial class PetStore
{
    private Image[] _bowls = [];

    protected override ShopColours Colours => new(Accent.Garden, Colour.Parse("#CFEAF2"), Colour.Parse("#A6CF78"));

    protected override void Layout()
    {
        _bowls = [.. Enumerable.Range(0, GameSave.TitleFlagPetData().maxPetBowls).Select(_ => Kit.Picture("bowl"))];
        float left = 1066 - _bowls.Length * 34;
        this.With(TabbedShop("uiStorePets", Theme.Leaf,
        [
            Kit.Text("uiStoreFreeBowls", 17, align: TextAlign.Right).At(left - 148, 522, 140, 30),
            .. _bowls.Select((bowl, i) => bowl.At(left + i * 34, 520, 32, 32)),
        ]));
    }

    private void ShowBowls(int free)
    {
        for (int i = 0; i < _bowls.Length; i++)
            _bowls[i].Colour = Colour.White.WithAlpha(i < free ? 1 : 0.25f);
    }
}
