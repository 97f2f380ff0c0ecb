using System.Numerics;
using Engine;
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>Fits a character's touch collider to its pose: tall when standing, wide when lying down.</summary>
internal sealed class BodyBox : Component
{
    /// <summary>Even a mouse must be easy to click.</summary>
    private const float SmallestSide = 28;

    public required BoxCollider Box { get; init; }

    public required FigureRenderer Figure { get; init; }

    protected override void OnLateFrame()
    {
        Rect body = Figure.Figure.Area;
        Box.Centre = body.Centre + Transform.LocalPosition.AsVector2();
        Box.Size = Vector2.Max(body.Size, new Vector2(SmallestSide));
    }
}
