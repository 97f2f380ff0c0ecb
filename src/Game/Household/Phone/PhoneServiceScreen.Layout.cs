using Screens.PhoneScreenComponents;

namespace Screens;

public sealed partial class PhoneServiceScreen
{
    protected override void Layout() => this.With(Popup(
        Kit.Window(Accent.Post, 74,
            Kit.Picture("telephone").At(22, 130, 392, 320),
            Kit.Column(9).With([.. RepairCalls.Services.Select(PhoneScreenItem.Create)]).At(434, 90, 476, 357),
            Kit.Button("uiPhoneClose", Theme.Sand, Close, "phone").At(680, 464, 230, 50)).At(170, 104, 940, 536),
        Kit.Ribbon("uiPhoneTitle", 640, 64, 420, Theme.Sky),
        Kit.Close(Close).At(1085, 91, 42, 42)));
}
