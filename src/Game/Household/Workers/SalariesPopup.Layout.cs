using Engine;
using Engine.Drawing;
using Engine.Interface;
using Engine.Text;
using Hearthvale.Character;
using UI.Store;

public sealed partial class SalariesPopup
{
    private static readonly Colour s_envelope = Colour.Parse("#F3DEB3");

    private Label _titleText = null!, _descText = null!, _periodText = null!;
    private StackLayout _figures = null!, _envelopes = null!;
    private Button _payButton = null!;

    protected override void Layout()
    {
        Panel ribbon = Kit.Ribbon("", 640, 62, 380, Theme.Orange);
        _titleText = ribbon.Owner.GetInChildren<Label>(includeInactive: true)!;
        this.With(Popup(
            Kit.Window(Accent.Work, 74,
                Kit.Photo("uiSalaryCaption", 48, -2.2f, null,
                    Kit.Wallpaper(Theme.HeadOf(Accent.Garden), Colour.Parse("#C89265"), 0.56f).Fill(),
                    (_figures = Kit.MiddleRow(-90)).Fill(0, 10, 0, 14)).At(44, 66, 400, 420),
                (_descText = Kit.Paragraph("", 19)).At(490, 104, 390, 100),
                (_envelopes = Kit.MiddleRow(22)).At(490, 214, 386, 112),
                Kit.Picture("clock").At(490, 348, 36, 36),
                (_periodText = Kit.Text("", 17, Theme.Soft)).At(534, 348, 346, 36),
                Kit.Button("uiSalaryDecline", Theme.Sand, Cancel, size: 18).At(488, 438, 160, 58),
                (_payButton = Kit.PriceButton("uiSalaryPay", Theme.Teal, Renew)).At(664, 434, 212, 64)).At(180, 104, 920, 536),
            ribbon));
    }

    // A portrait is as wide as its head, so the gardener's hat would make him small.
    private static RectTransform Figure((HiredHelp Worker, Sprite? Portrait) one) =>
        Kit.Group(Kit.Picture(one.Portrait).At(0, 0, 250, one.Worker == HiredHelp.Maid ? 330 : 450)).PreferredSize(250, 330);

    private static Sprite? Portrait(HiredHelp worker)
    {
        bool isMaid = worker == HiredHelp.Maid;
        return StaticAvatarManager.GetPeepTextureByGuid(worker.Service) ?? StaticAvatarManager.CreatePeepTexture(
            isMaid ? VisitorRecords.MaidSkin : VisitorRecords.GardenerSkin, headSkinId: 2, skinTone: isMaid ? 0.2f : 0.5f,
            age: 35 * VillagerInfo.GetAgeData().ageSlices, isMaid ? VillagerGender.female : VillagerGender.male, worker.Service).Texture;
    }

    private static Panel Envelope(HiredHelp worker) => Kit.Paper(s_envelope, 8, 3,
        Kit.Shape(new Shape(new ShapeLayer(Theme.Shade(s_envelope), "M4,4 H176 L90,52 Z"))).Fill(),
        Kit.Medal(worker.Service, Theme.Coral, 20).At(70, 26, 40, 40),
        Kit.Text(worker.Name, 17).At(14, 72, 88, 26),
        Kit.Picture("coin").At(102, 72, 26, 26),
        Kit.Text($"{WorkerContracts.Salary(worker.Name)}", 18, align: TextAlign.Left).At(132, 72, 44, 26))
        .PreferredSize(180, 108).Rotated(worker == HiredHelp.Maid ? -3 : 2.5f);
}
