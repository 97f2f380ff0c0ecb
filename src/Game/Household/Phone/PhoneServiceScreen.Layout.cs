using Screens.PhoneScreenComponents;

namespace Screens;

public sealed partial class PhoneServiceScreen
{
    protected override void Layout() => this.With(Popup(
        Kit.Window(Accent.Post, 74,
            Kit.Picture("telephone").At(22, 130, 392, 320),
            Kit.Column(6).With([.. RepairCalls.Services.Select(PhoneScreenItem.Create)]).At(434, 92, 476, 354),
            Kit.Button("uiPhoneClose", Theme.Sand, Close, "phone").At(680, 458, 230, 56)).At(170, 104, 940, 536),
        Kit.Ribbon("uiPhoneTitle", 640, 64, 420, Theme.Sky),
        Kit.Close(Close).At(1085, 91, 42, 42)));
}
