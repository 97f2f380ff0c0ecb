using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>Petals on a couple's bed, drawn over its blanket.</summary>
internal sealed class RosePetals : Standing
{
    private const string PropId = "RosepetalsOnBed";
    private const int Seconds = 60;
    private const float OverBlanket = 0.012f, Scale = 0.6f;

    private (ObjectLook Thing, int Seat)? _seat;
    private SpriteRenderer _picture = null!;

    internal override float? GivenDepth => _seat?.Thing.DepthOfSeat(_seat.Value.Seat) - OverBlanket;

    internal override Standing? Carrier => _seat?.Thing.Owner.Get<Standing>();

    /// <param name="seat">A sit point of a bed or couch.</param>
    public static void Scatter(Vector3 seat)
    {
        if (World.FindAll<Prop>(includeInactive: true).TrueForAll(prop => prop.id != PropId))
            World.Compose(Create);
        EventManager.Game.OnPropSetLocation(PropId, seat - Vector3.UnitZ);
        EventManager.Game.OnPropActivate(PropId);
    }

    internal override void Prepare()
    {
        _seat = ObjectLook.FindSeat(Transform.Position.AsVector2());

        // The petals vanish if the bed is moved.
        _picture.Enabled = _seat is not null;
        if (_seat is var (bed, _))
            _picture.Transform.Position = new Vector3(bed.Whole.Area.Centre, Transform.Position.Z);
    }

    private static void Create()
    {
        var owner = new SceneObject(PropId);
        SpriteRenderer picture = new SceneObject("Picture", owner.Transform).Add<SpriteRenderer>();
        picture.Sprite = SpriteCache.Find($"effect_{PropId}_0");
        picture.Scaled(Scale);
        owner.Add(new RosePetals { _picture = picture, IsLoose = true });
        owner.Add(new Prop { id = PropId, isTimed = true, timer = Seconds });
    }
}
