/*
 * Builds the window of the popup and draws the two pictures that it shows of a worker. Layout
 * leaves the texts, rows and price empty and keeps them in fields; SetData, called from Open,
 * fills them and runs Figure and Envelope for each worker who is asked about. So Layout must have
 * run before Open finds somebody to pay.
 */
using Engine;
using Engine.Interface;
using Engine.Text;
using Screens;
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
        // The ribbon is made with an empty caption, and its label is looked up so that SetData can
        // set a title for one worker or for both.
        _titleText = ribbon.Owner.GetInChildren<Label>(includeInactive: true)!;
        this.With(Popup(
            Kit.Window(Accent.Work, 74,
                Kit.Photo("uiSalaryCaption", 48, -2.2f, null,
                    Kit.Wallpaper(Theme.HeadOf(Accent.Garden), Colour.Parse("#C89265"), 0.56f).Fill(),
                    (_figures = Kit.MiddleRow(-30)).Fill(0, 0, 0, 6)).At(44, 66, 400, 420),
                (_descText = Kit.Paragraph("", 19)).At(490, 104, 390, 100),
                (_envelopes = Kit.MiddleRow(22)).At(490, 214, 386, 112),
                Kit.Picture("clock").At(490, 348, 36, 36),
                (_periodText = Kit.Text("", 17, Theme.Soft)).At(534, 348, 346, 36),
                Kit.Button("uiSalaryDecline", Theme.Sand, Cancel, size: 18).At(488, 438, 160, 58),
                (_payButton = Kit.PriceButton("uiSalaryPay", Theme.Teal, Renew)).At(664, 434, 212, 64)).At(180, 104, 920, 536),
            ribbon));
    }

    /// <summary>
    /// The uniforms are those of the main house, whichever house is shown. The age is in slices, so
    /// the 35 years are multiplied.
    /// </summary>
    private static StagePicture Figure(HiredHelp worker)
    {
        const int Years = 35;
        int age = Years * VillagerInfo.GetAgeData().ageSlices;
        StagePicture picture = StagePicture.Create(200, 340).PreferredSize(200, 340);
        picture.ShowAlone(
            worker == HiredHelp.Maid
                ? new PersonLook(VillagerGender.female, VisitorRecords.MaidSkin, Head: 2, SkinTone: 0.2f, age)
                : new PersonLook(VillagerGender.male, VisitorRecords.GardenerSkin, Head: 2, SkinTone: 0.5f, age),
            headroom: 46,
            height: 278,
            "idle1_front");
        return picture;
    }

    /// <summary>
    /// The amount is this worker's own salary, while the pay button shows the sum.
    /// </summary>
    private static Panel Envelope(HiredHelp worker) => Kit.Paper(s_envelope, 8, 3,
        Kit.Shape(new Shape(new ShapeLayer(Theme.Shade(s_envelope), "M4,4 H176 L90,52 Z"))).Fill(),
        Kit.Medal(worker.Service, Theme.Coral, 20).At(70, 26, 40, 40),
        Kit.Text(worker.Name, 17).At(14, 72, 88, 26),
        Kit.Picture("coin").At(102, 72, 26, 26),
        Kit.Text(Utils.NumberFormat(WorkerContracts.Salary(worker.Name)), 18, align: TextAlign.Left).At(132, 72, 44, 26))
        .PreferredSize(180, 108).Rotated(worker == HiredHelp.Maid ? -3 : 2.5f);
}
