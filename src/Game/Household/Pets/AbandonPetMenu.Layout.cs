using Engine.Interface;

namespace Screens;

public sealed partial class AbandonPetMenu
{
    private Label m_text = null!, keepText = null!;

    protected override void Layout()
    {
        Button keep = Kit.Button("", Theme.Teal, Close);
        keepText = keep.Face().Caption!;
        // A long name takes two lines.
        keepText.Format = keepText.Format with { Wraps = true, IsBalanced = true };
        this.With(Popup(Kit.Notice(Accent.Garden, "paw", Theme.Coral, out m_text,
            Kit.Button("eSayYes", Theme.Coral, AbandonPet),
            keep).Middle(640, 194)));
        m_text.IsBold = true;
        m_text.FontSize = 20;
    }
}
