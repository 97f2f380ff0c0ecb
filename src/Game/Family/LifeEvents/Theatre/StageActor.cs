using System.Numerics;
using Engine;
using Engine.Rigs;
using Hearthvale.Character;

namespace Screens;

/// <summary>An actor that plays one clip on the stage, optionally carrying a baby.</summary>
internal sealed class StageActor : Component
{
    private readonly StagePerson _part;
    private readonly StageLook _look;
    private readonly int _order;
    private readonly AbstractAnimationController _figure;
    private readonly Transform? _baby;
    private float _time;

    private StageActor(SceneObject owner, StagePerson part, StageLook look, int order)
    {
        _part = part;
        _look = look;
        _order = order;
        _figure = look.AddFigure(owner.Transform);
        if (part.Carries.Length > 0)
            _baby = CharacterFigures.AddNewborn(owner.Transform, RandomSource.Looks.Next(0, 100)).Transform;
    }

    /// <param name="size">The scale of the stage sprites relative to the figures.</param>
    /// <param name="order">Sort order; higher draws on top.</param>
    public static void Add(Transform stage, StagePerson part, StageLook look, float size, int order)
    {
        var owner = new SceneObject(part.Role, stage);
        size *= part.Size;
        owner.Transform.LocalPosition = new Vector3(part.At.X, -part.At.Y, 0);
        owner.Transform.LocalScale = new Vector3(part.IsMirrored ? -size : size, size, 1);
        owner.Add(new StageActor(owner, part, look, order));
    }

    protected override void OnEnabled()
    {
        foreach (FigureRenderer renderer in Owner.GetAllInChildren<FigureRenderer>())
            renderer.SortingOrder = _order;
        _look.Dress(_figure);
        _figure.PlayAction(_part.Clip);
        _figure.IsCarrying = _baby is not null;
    }

    protected override void OnFrame()
    {
        _time += Clock.UnscaledDelta;
        Transform.LocalPosition = new Vector3(_part.At.X, _look.Drift * MathF.Sin(_time) - _part.At.Y, 0);
    }

    protected override void OnLateFrame()
    {
        if (_baby is null)
            return;
        CarryPoint hands = _figure.GetCarryPoint();
        _baby.LocalPosition = hands.Position;
        _baby.LocalScale = new Vector3(hands.FlipX ? -1 : 1, 1, 1);
    }
}
