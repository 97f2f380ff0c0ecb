using Engine;
using Engine.Interface;
using Screens;

namespace UI.Store;

/// <summary>A popup over a store. A click beside it leads back there.</summary>
public abstract class StorePopup : AbstractScreen
{
    public void BackgroundBtnHandler()
    {
        CloseImmediately();
        // Else the second half of a double click would ask about the card below.
        PointerEvents.IgnoreDoubleClick();
    }

    /// <summary>Goes behind the popup's window.</summary>
    protected Button Background() => Kit.Background(BackgroundBtnHandler);

    /// <summary>The coloured top of a window, with rays behind the item.</summary>
    protected static Panel Showcase(Colour colour, float height, float cornerRadius = 25)
    {
        Rays rays = Kit.Shine(460).Fill();
        rays.Colour = Colour.White.WithAlpha(0.35f);
        Panel tray = Kit.Tray(colour, cornerRadius, rays);
        tray.Owner.Add(new RectMask { CornerRadius = cornerRadius });
        return tray.Top(height, 3, 3, 3);
    }
}
