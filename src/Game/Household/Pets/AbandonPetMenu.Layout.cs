using Engine.Interface;

namespace Screens;

public sealed partial class AbandonPetMenu
{
    private Label m_text = null!, keepText = null!;

    protected override void Layout()
    {
        Button keep = Kit.Button("", Look.Teal, Close);
        keepText = keep.Face().Caption!;
        this.With(Popup(Kit.Notice(Place.Garden, "paw", Look.Coral, out m_text, out _, Kit.Button("eSayYes", Look.Coral, AbandonPet), keep).Middle(480, 194)));
    }
}
