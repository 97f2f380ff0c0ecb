/*
 * Builds the coloured strip and row of scallops that top a window. Create makes both parts, and
 * the Place setter then gives them one shared colour, or hides the whole head for Accent.None.
 */
using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>The scalloped header of a window, in its accent colour.</summary>
public sealed class WindowHead : Component
{
    private static readonly Surface s_strip = new(new SurfaceLayer(Colour.White, default, new Vector4(26, 26, 0, 0)));

    private Panel _strip = null!;
    private ScallopEdge _edge = null!;

    public Accent Place
    {
        set
        {
            Owner.SetActive(value != Accent.None);
            _strip.Colour = _edge.Colour = Theme.HeadOf(value);
        }
    }

    public static WindowHead Create(Accent place, float height)
    {
        WindowHead head = Kit.Make<WindowHead>("Head");
        // Strip and scallops share the figure height - 2: at height 50 both get 48. Both fields
        // must be set before Place, whose setter colours them.
        head._strip = Kit.Surface(s_strip).Top(height - 2);
        head._edge = Kit.Make<ScallopEdge>("Scallops").Top(8, height - 2);
        head.Place = place;
        return head.With(head._strip, head._edge).Fill(3, 3, 3, 0);
    }
}
