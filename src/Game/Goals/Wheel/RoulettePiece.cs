/*
 * Draws one eighth of the wheel: a coloured wedge with an icon and an amount. Create builds the
 * parts and has to come first, because the setters write to the parts it assigns. SetData then
 * fills them from a reward. The reward type and the selection both end in ShowColour, which works
 * out the wedge's colour.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace Screens;

/// <summary>An eighth of the wheel. Its origin is the wheel's centre, and it points upwards.</summary>
public sealed class RoulettePiece : Component
{
    /// <summary>
    /// 89.2 / 215.3 is the tangent of 22.5 degrees, so the wedge spans 45, one slice of eight.
    /// Another SliceCount needs another path.
    /// </summary>
    private static readonly Shape s_wedge = new(new ShapeLayer(Colour.White, "M0,0 L-89.2,-215.3 Q0,-251.5 89.2,-215.3 Z"));

    private ShapeImage _pieceImage = null!;
    private Image _icon = null!;
    private Label _amount = null!;
    private Colour _colour = Theme.Denim;

    /// <summary>Null if the wheel has fewer rewards than pieces.</summary>
    public RouletteRewardItem? rewardItem { get; private set; }

    /// <summary>Whether it is under the pointer, which lights it up.</summary>
    public bool IsSelected
    {
        get;
        set
        {
            field = value;
            ShowColour();
        }
    }

    public static RoulettePiece Create()
    {
        RoulettePiece piece = Kit.Make<RoulettePiece>("Piece").Middle(0, 0);
        piece.With(
            piece._pieceImage = Kit.Shape(s_wedge).Middle(0, 0),
            piece._icon = Kit.Picture().Pin(0.5f, 0.5f, 0, 170, 76, 76),
            piece._amount = Kit.Text("", 26, align: TextAlign.Centre).Outlined().Pin(0.5f, 0.5f, 0, 108, 70, 34));
        piece.ShowColour();
        return piece;
    }

    public void SetData(RouletteRewardItem reward)
    {
        rewardItem = reward;
        SetColor(reward.rewardType);
        _icon.Show(reward.rewardType switch { "coin" => "coin", "career" => "star", _ => "gift" });
        // An amount of 1 or less leaves the label empty.
        _amount.Text = reward.rewardAmount > 1 ? $"x{Utils.NumberFormat(reward.rewardAmount)}" : "";
    }

    public void SetColor(string type)
    {
        _colour = type switch { "coin" => Theme.Coral, "career" => Theme.Teal, "item" => Theme.Plum, _ => Theme.Denim };
        ShowColour();
    }

    /// <summary>
    /// Mixes from the stored colour, not the shown one, so selecting twice doesn't lighten it
    /// twice.
    /// </summary>
    private void ShowColour() => _pieceImage.Colour = IsSelected ? Theme.Mix(_colour, Theme.White, 0.35f) : _colour;
}
