using Engine.Interface;
using Engine.Text;

namespace Screens;

public sealed partial class MarriageProfileScreen
{
    private const int AttributeCount = 9;

    private readonly List<Toggle> _attributesToggles = [];
    private readonly List<Label> _attributes = [];
    private Toggle _genderMale = null!, _genderFemale = null!;
    private Label _caption = null!, _attributeCount = null!;

    protected override void Layout()
    {
        Photo photo = Kit.Photo(contents:
        [
            Kit.Wallpaper(Theme.HeadOf(Accent.Event), Theme.Oak, 0.74f),
            Kit.Picture("heart").At(20, 22, 44, 44),
            Kit.Picture("heart").At(250, 60, 34, 34),
            _preview = Kit.Picture().Fill(0, 14, 0, 20),
        ]);
        _caption = photo.Caption;

        this.With(Popup(
            Kit.Window(Accent.Event, 66,
                photo.At(44, 66, 330, 420),
                _nameText = Kit.Field("", size: 25).At(420, 92, 520, 54),
                Kit.Text("uiDatingWhom", 17, Theme.Soft).At(420, 158, 520, 26),
                _genderFemale = GenderChoice("female", "uiDatingWoman").At(420, 188, 252, 58),
                _genderMale = GenderChoice("male", "uiDatingMan").At(688, 188, 252, 58),
                Kit.Text("uiDatingMatters", 17, Theme.Soft).At(420, 264, 400, 26),
                _attributeCount = Kit.Text("", 17, Theme.Soft, TextAlign.Right).At(820, 264, 120, 26),
                Kit.Grid(3, 168, 35, 8, [.. Enumerable.Range(0, AttributeCount).Select(_ => AttributeChoice())]).At(420, 296, 520, 122),
                // The next window's "yes" comes up beside it, not under the pointer.
                Kit.Button("uiDatingSearch", Theme.Teal, BtnSearchHandler, "search").At(420, 438, 252, 66)).At(150, 104, 980, 532),
            Kit.Ribbon("uiDatingTitle", 640, 62, 440)));
        LimitAttributes();
    }

    private static Toggle GenderChoice(string icon, string caption)
    {
        Image tick = Kit.Picture("check").Pin(1, 0.5f, -14, 0, 34, 34).Hidden();
        return Kit.Choice(null, tick.Owner.SetActive, 17,
            Kit.Picture(icon).Pin(0, 0.5f, 16, 0, 42, 42),
            Kit.Text(caption, 21).Fill(70, 0, 50, 0),
            tick);
    }

    private Toggle AttributeChoice()
    {
        Label label = Kit.Text("", 17, align: TextAlign.Centre).Fill(8, 0, 8, 0);
        Toggle toggle = Kit.Choice(null, _ => LimitAttributes(), 17, label);
        toggle.Shown = isOn =>
        {
            toggle.Owner.Get<Panel>()!.Surface = isOn ? Surfaces.Inked(Theme.Coral, 17, 2) : Surfaces.Box(Theme.Sand, 17);
            label.Colour = isOn ? Theme.White : Theme.Ink;
        };
        _attributes.Add(label);
        _attributesToggles.Add(toggle);
        return toggle;
    }
}
