using Engine;
using Engine.Text;

namespace Screens.PhoneScreenComponents;

public sealed partial class PhoneScreenItem
{
    internal static Component Create(string service)
    {
        var item = new PhoneScreenItem { _itemId = service };
        item._button = Kit.Button(Theme.Tray, item.BtnHandler).Named(service).PreferredSize(476, 52).With(
            Kit.Picture("service-" + service).At(12, 4, 42, 42),
            item._title = Kit.Text("uiPhone" + service, 18).At(64, 3, 280, 25),
            TextSwitchByPlan.Create(Kit.Note("", 14.5f, Theme.Soft), $"uiPhone{service}Note").At(64, 26, 280, 20),
            ImageSwitchByPlan.Create("coin").At(352, 12, 26, 26),
            item._text = Kit.Text("", 17, align: TextAlign.Left).At(384, 10, 86, 30));
        item._button.Owner.Add(item);
        return item._button;
    }
}
