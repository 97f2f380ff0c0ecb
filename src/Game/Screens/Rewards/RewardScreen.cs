using Engine.Interface;
using Engine.Text;

namespace Screens;

/// <summary>The look of a reward: a large picture in rays of light, above a ribbon.</summary>
public abstract class RewardScreen : AbstractScreen
{
    protected Image _picture = null!;
    protected Label _caption = null!, _note = null!;
    protected Badge _count = null!;

    protected override void Layout()
    {
        dimness = 0.72f;
        Rays rays = Kit.Shine(1000);
        rays.Colour = rays.Colour.WithAlpha(0.25f);
        this.With(Popup(
            Kit.Group(
                rays,
                Kit.Tray(Theme.Glow.WithAlpha(0.2f), 220).Middle(440, 440)).At(640, 270, 0, 0),
            Kit.Group((_picture = Kit.Picture()).Middle(320, 320)).At(640, 270, 0, 0),
            (_count = Kit.Badge(44)).At(810, 150, 88, 88).Hidden(),
            Kit.Ribbon("", 640, 462, 500, height: 64).With((_caption = Kit.TitleOn(Theme.Coral, size: 30)).Fill(20, 0, 20, 0)),
            TextPlate.Behind((_note = Kit.Text("", 19, align: TextAlign.Centre)).Outlined()).At(90, 549, 1100, 28),
            Kit.Button("uiRewardTake", Theme.Teal, Close).At(510, 596, 260, 68)));
        _count.Label.Format = _count.Label.Format with { Size = 34 };
    }
}
