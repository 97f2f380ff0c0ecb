using Engine;
using Engine.Interface;
using Engine.Text;

public sealed partial class AdPop
{
    private RectTransform _content = null!;
    private Label textMessage = null!;

    public static AdPop Create() => World.Compose(() =>
    {
        Canvas canvas = Kit.Canvas("AdPop", "AlertPop", order: 1);
        AdPop pop = canvas.Owner.Add<AdPop>();
        canvas.With(pop.Layout());
        return pop;
    });

    private RectTransform Layout() => _content = Kit.Group(
        Kit.Dim(0.3f),
        Kit.Tray(Theme.Night.WithAlpha(0.85f), 22,
            Kit.Pinwheel().Pin(0, 0.5f, 12, 0, 34, 34),
            textMessage = Kit.Text("AP_FetchingTime", 19, Theme.White, TextAlign.Centre).Fill(50, 0, 24, 0)).Middle(400, 48)).Fill();
}
