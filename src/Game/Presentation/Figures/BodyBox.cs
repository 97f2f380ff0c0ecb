using System.Numerics;
using Engine;
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>Keeps the box in which a character can be touched as large as it is drawn: tall when it stands, long when it lies.</summary>
internal sealed class BodyBox : Component
{
    public required BoxCollider Box { get; init; }

    public required FigureRenderer Figure { get; init; }

    protected override void OnLateFrame()
    {
        Rect body = Figure.Figure.Area;
        (Box.Centre, Box.Size) = (body.Centre + new Vector2(0, Transform.LocalPosition.Y), body.Size);
    }
}
