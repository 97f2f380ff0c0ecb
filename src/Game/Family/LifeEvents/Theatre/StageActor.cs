using System.Numerics;
using Engine;
using Engine.Rigs;
using Hearthvale.Character;

namespace Screens;

/// <summary>An actor that plays one clip on the stage, optionally carrying babies.</summary>
internal sealed class StageActor : Component
{
    private readonly StagePerson _part;
    private readonly int _order;
    private readonly AbstractAnimationController _figure;
    private readonly GradientMapBlendedAssign[] _babies;
    private float _time;

    private StageActor(SceneObject owner, StagePerson part, StageLook look, NewbornLook[] babies, int order)
    {
        _part = part;
        Look = look;
        Babies = babies;
        _order = order;
        _figure = look.AddFigure(owner.Transform);
        _babies = [.. babies.Select(_ => CharacterFigures.AddNewborn(owner.Transform))];
    }

    public StageLook Look { get; }

    public IReadOnlyList<NewbornLook> Babies { get; }

    /// <param name="babies">Those in the actor's arms.</param>
    /// <param name="size">The scale of the stage sprites relative to the figures.</param>
    /// <param name="order">Sort order; higher draws on top.</param>
    public static void Add(Transform stage, StagePerson part, StageLook look, NewbornLook[] babies, float size, int order)
    {
        var owner = new SceneObject(part.Role, stage);
        size *= part.Size;
        owner.Transform.LocalPosition = new Vector3(part.At.X, -part.At.Y, 0);
        owner.Transform.LocalScale = new Vector3(part.IsMirrored ? -size : size, size, 1);
        owner.Add(new StageActor(owner, part, look, babies, order));
    }

    protected override void OnEnabled()
    {
        foreach (FigureRenderer renderer in Owner.GetAllInChildren<FigureRenderer>())
            renderer.SortingOrder = _order;
        Look.Dress(_figure);
        foreach ((GradientMapBlendedAssign baby, NewbornLook look) in _babies.Zip(Babies))
            CharacterFigures.DressNewborn(baby, look.UniqueId, look.SkinTone);
        _figure.PlayAction(_part.Clip);
        _figure.IsCarrying = _babies.Length > 0;
    }

    protected override void OnFrame()
    {
        _time += Clock.UnscaledDelta;
        Transform.LocalPosition = new Vector3(_part.At.X, Look.Drift * MathF.Sin(_time) - _part.At.Y, 0);
        // Nobody stands idle while the others cheer.
        if (_figure.Animator.Figure.IsClipOver)
            _figure.Animator.Figure.Restart();
    }

    protected override void OnLateFrame()
    {
        // Pets can't be asked for their hands.
        if (_babies.Length == 0)
            return;
        CarryPoint hands = _figure.GetCarryPoint();
        for (int i = 0; i < _babies.Length; i++)
        {
            _babies[i].Transform.LocalPosition = BabyPlaces.Find(hands, i);
            _babies[i].Transform.LocalScale = new Vector3(hands.FlipX ? -1 : 1, 1, 1);
        }
    }
}
