using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>Sets a person's or pet's animator parameters: speed, facing and action.</summary>
public abstract class AbstractAnimationController : Component
{
    /// <summary>Facings with their vectors. Of two that fit equally well the first is taken.</summary>
    public static readonly IReadOnlyList<(BodyDirection Direction, Vector2 Vector)> DirectionsAndVectors =
        [.. Enum.GetValues<BodyDirection>().Select(direction => (direction, direction.ToVector2()))];

    protected AbstractAnimationActions _animationActions = null!;
    protected AbstractVillager? _abstractVillager;

    public static class BaseParameterIds
    {
        public static readonly int CycleOffset = FigureAnimator.Hash("CycleOffset");
        public static readonly int Dragging = FigureAnimator.Hash("Dragging");
        public static readonly int Speed = FigureAnimator.Hash("Speed");
        public static readonly int BodyDirection = FigureAnimator.Hash("BodyDirection");
        public static readonly int Action = FigureAnimator.Hash("Action");

        /// <summary>World units per second, so that the stride matches the distance covered.</summary>
        internal static readonly int GroundSpeed = FigureAnimator.Hash("GroundSpeed");
    }

    public FigureAnimator Animator { get; private set; } = null!;

    public Figure Skeleton => Animator.Figure;

    public FigureRenderer Renderer { get; private set; } = null!;

    /// <summary>Set before the component wakes.</summary>
    public AbstractAnimationActions AnimationActions
    {
        get => _animationActions;
        init => _animationActions = value;
    }

    /// <summary>Whether the character holds anything.</summary>
    public bool IsCarrying { get; set; }

    /// <inheritdoc cref="Figure.HoldsFast"/>
    public bool HoldsFast { get; set; }

    /// <summary>The name of the current action; null between actions.</summary>
    public string? CurrentAction { get; private set; }

    /// <summary>Whether the current action is only shown until the next one begins.</summary>
    internal bool IsActionOver { get; private set; }

    /// <summary>Whether the character is drawn and moves.</summary>
    public bool IsActive
    {
        get => Owner.ActiveSelf;
        set => Owner.SetActive(value);
    }

    public virtual bool IsDragging
    {
        get => Animator.GetBool(BaseParameterIds.Dragging);
        set => Animator.SetBool(BaseParameterIds.Dragging, value);
    }

    /// <summary>0.5 is the character's own walking speed.</summary>
    public float Speed
    {
        get => Animator.GetFloat(BaseParameterIds.Speed);
        set
        {
            Animator.SetFloat(BaseParameterIds.Speed, value);
            Animator.SetFloat(BaseParameterIds.GroundSpeed, value * 2 * WalkingSpeed);
        }
    }

    public BodyDirection BodyDirection
    {
        get => (BodyDirection)Animator.GetInteger(BaseParameterIds.BodyDirection);
        set => Animator.SetInteger(BaseParameterIds.BodyDirection, (int)value);
    }

    private int WalkingSpeed => _abstractVillager is null ? GameSettings.walkSpeed : _abstractVillager.GetSpeed("walk");

    public virtual void Init(AbstractVillager abstractVillager) => _abstractVillager = abstractVillager;

    /// <summary>Faces the diagonal nearest to the vector; a zero vector keeps the facing.</summary>
    public virtual void SetDirection(Vector2 direction)
    {
        float length = direction.Length(), best = 0;
        Vector2 normalised = length > 0.00001f ? direction / length : Vector2.Zero;
        BodyDirection result = BodyDirection;
        foreach ((BodyDirection candidate, Vector2 vector) in DirectionsAndVectors)
        {
            float dot = Vector2.Dot(normalised, vector);
            if (dot <= best)
                continue;
            best = dot;
            result = candidate;
        }

        BodyDirection = result;
    }

    /// <param name="delta">The movement since the last update.</param>
    public virtual void SetMoveAndDirection(Vector2 delta)
    {
        if (_abstractVillager == null)
            return;
        // No time passes while the game is paused, and nobody moves.
        Speed = Clock.Delta > 0 && WalkingSpeed > 0 ? delta.Length() / Clock.Delta / WalkingSpeed * 0.5f : 0;
        // On a way due north or east rounding would turn the body anew in each frame, so its facing counts a little.
        if (Speed > 0.01f)
            SetDirection(Vector2.Normalize(delta) + BodyDirection.ToVector2() * 0.03f);
    }

    /// <summary>Plays an action until <see cref="StopAction"/>; the table finds a clip for every name.</summary>
    public virtual void PlayAction(string actionName)
    {
        if (IsDragging)
            return;
        (int id, bool isMissing) = _animationActions.NameToActionId(actionName, BodyDirection);
        if (isMissing)
            Log.Error($"MissingAnimationException: {actionName} on {Transform.Parent?.Owner.Name} [{Name}]");
        Animator.SetInteger(BaseParameterIds.Action, id);
        // A gesture that comes twice is made twice.
        if (IsActionOver && actionName == CurrentAction && Skeleton.Clip is { IsLoop: false })
            Skeleton.Restart();
        CurrentAction = actionName;
        IsActionOver = false;
    }

    /// <summary>Whether an action shows a thing in the hands, such as a book.</summary>
    internal bool TakesThing(string actionName) =>
        Array.Exists(ClipOf(actionName).Phases, static phase => Array.Exists(phase.Holds, static held => held.InHand));

    /// <summary>The clip that shows an action in the direction in which they face.</summary>
    protected AnimationClip ClipOf(string actionName) =>
        _animationActions.ClipOf(_animationActions.NameToActionId(actionName, BodyDirection).Id);

    /// <summary>Seconds.</summary>
    public virtual float GetAnimationClipLength(string clipName) => _animationActions.GetAnimationClipLength(clipName);

    public virtual void StopAction()
    {
        Animator.SetInteger(BaseParameterIds.Action, -1);
        CurrentAction = null;
        IsActionOver = false;
    }

    /// <summary>Lets the action go on until the next one begins, or until <see cref="StopFinishedAction"/> if none does.</summary>
    public void FinishAction() => IsActionOver = true;

    public void StopFinishedAction()
    {
        if (IsActionOver)
            StopAction();
    }

    public abstract CarryPoint GetCarryPoint();

    public void SetSortingLayer(string sortingLayer) => Renderer.SortingLayer = SortingLayers.Find(sortingLayer);

    public void SetSortingOrder(int sortingOrder) => Renderer.SortingOrder = sortingOrder;

    protected override void OnWake()
    {
        Animator = Owner.Get<FigureAnimator>()!;
        Renderer = Owner.Get<FigureRenderer>()!;
        Animator.SetInteger(BaseParameterIds.Action, -1);
    }

    protected override void OnEnabled()
    {
        Animator.Start = RandomSource.Looks.NextSingle();
        Animator.SetFloat(BaseParameterIds.CycleOffset, Animator.Start);
    }
}
