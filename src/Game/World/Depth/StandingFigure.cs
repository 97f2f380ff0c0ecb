using System.Numerics;
using Engine;
using Engine.Drawing;
using Hearthvale.Character;

/// <summary>Depth sorting for a person or pet, which can stand on furniture, sit within a chair or lie under a quilt.</summary>
public sealed class StandingFigure : Standing
{
    /// <summary>Easing rate of the move onto a seat: the multiple of the remaining distance covered per second.</summary>
    private const float Hurry = 15;

    /// <summary>The same for swimmers in a pool, who make room for each other without haste.</summary>
    private const float Glide = 2;

    private AbstractVillager _character = null!;
    private SpotFinder _spotFinder = null!;
    private SpriteRenderer? _quiltShape;
    private bool _areLegsTuckedIn, _isUnderQuilt;

    public StandingFigure()
    {
        // Around its feet.
        Corner = new Vector2(0, 4);
        Size = new Vector2(8, 8);
    }

    /// <summary>The rig of the character.</summary>
    public required AbstractAnimationController Rig { get; init; }

    /// <summary>Where it is seen in this frame.</summary>
    internal FigureSpot Spot
    {
        get;
        private set
        {
            if (field.Thing != value.Thing)
            {
                field.Thing?.Occupants -= 1;
                value.Thing?.Occupants += 1;
            }

            field = value;
        }
    }

    /// <inheritdoc cref="Sidestep.Ahead"/>
    internal Vector2 Ahead => _spotFinder.Ahead;

    internal override float? GivenDepth => base.GivenDepth ?? Spot.Depth;

    internal override Standing? Carrier => Spot.Thing?.Owner.Get<Standing>();

    protected override Vector2 Place => base.Place + Spot.Aside;

    internal override void Prepare()
    {
        bool wasLifted = IsLifted;
        IsLifted = _character.Dragging;
        FigureSpot before = Spot;
        Spot = _spotFinder.Find();
        Transform rig = Rig.Transform;
        Vector2 way = Spot.Aside + new Vector2(0, Spot.Height) - rig.LocalPosition.AsVector2();
        bool isPutThere = IsLifted || wasLifted || Spot.IsInPool && Spot.Thing != before.Thing;
        float share = isPutThere ? 1 : MathF.Min(1, Clock.Delta * (Spot.IsInPool ? Glide : Hurry));
        rig.LocalPosition += new Vector3(way * share, 0);
        Rig.Skeleton.IsOnFurniture = Spot.Design is { Height: > 0, Pose: not "stand" };
        TuckIn();
        ShowQuiltShape();
        (Rig as PeepAnimationController)?.TakeOffHat(Spot.IsUnderQuilt || _character is Villager { IsInSwimwear: true });
    }

    protected override void OnWake()
    {
        _character = Owner.Get<AbstractVillager>()!;
        _spotFinder = new SpotFinder(_character, Rig);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Spot = default;
    }

    /// <summary>
    /// Legs would stick out of a quilt or a play car, so they aren't drawn there. Nor are skirts under a quilt, or arms, which would lie
    /// on a neighbour's pillow.
    /// </summary>
    private void TuckIn()
    {
        if (Rig is not PeepAnimationController rig)
            return;
        bool isPassing = rig is { CurrentAction: null, Speed: > 0.01f }, isUnderQuilt = Spot.IsUnderQuilt;
        bool hidesLegs = isUnderQuilt || (Spot.Design is { HidesLegs: true, IsCovered: false } && !isPassing);
        if (hidesLegs || _areLegsTuckedIn)
            rig.LegAlpha = hidesLegs ? 0 : 1;
        if (isUnderQuilt || _isUnderQuilt)
            rig.LooseAlpha = isUnderQuilt ? 0 : 1;
        (_areLegsTuckedIn, _isUnderQuilt) = (hidesLegs, isUnderQuilt);
    }

    /// <summary>Light and shade over the quilt, so that it suits every pattern. Some quilts are too narrow for it.</summary>
    private void ShowQuiltShape()
    {
        bool isShown = Spot.IsUnderQuilt && Spot.Design is { HidesLegs: false };
        if (isShown && _quiltShape is null)
            (_quiltShape = new SceneObject("QuiltShape", Transform).Add<SpriteRenderer>()).Sprite = Kit.FindPicture("blanket-shape");
        _quiltShape?.Owner.SetActive(isShown);
        if (!isShown)
            return;
        Vector2 toFeet = Spot.Thing!.Forward;
        float size = 0.4f + 0.6f * ((PeepAnimationController)Rig).BodyScale;
        // A child's head lies on the pillow too, so its shape is nearer to it.
        Vector2 middle = toFeet * (toFeet.Y > 0 ? -2 : 24 * size - 18) + new Vector2(0, Spot.Design!.Height + 3);
        _quiltShape!.Transform.LocalPosition = new Vector3(middle, -ObjectLook.Layer / 2);
        _quiltShape.Transform.LocalScale = new Vector3(new Vector2(toFeet.X * toFeet.Y < 0 ? size : -size, size) / 4, 1);
    }
}
