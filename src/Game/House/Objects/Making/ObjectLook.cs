using System.Numerics;
using Engine;
using Engine.Drawing;
using Metadata;

/// <summary>
/// Renders an object, its shadow and its props. While the object is occupied its layers are drawn separately, so that the person
/// appears between them.
/// </summary>
public sealed class ObjectLook : Component
{
    /// <summary>Depth between two layers; props and persons are drawn within that gap.</summary>
    internal const float Layer = 0.004f;

    private const float PersonOnLayer = 0.003f, FarthestSeat = 400, SeatRadius = 3;
    private const int ShadowOrder = -1;

    private static readonly List<ObjectLook> s_withSeats = [];

    private readonly List<SpriteRenderer> _layers = [];
    private readonly Dictionary<string, PropPicture> _props = [];
    private ObjectPictures _side = null!;
    private SpriteRenderer? _shadow;
    private InteractiveObject? _thing;
    private Standing? _standing;
    private int _occupants;
    private double _leftAt = double.NegativeInfinity;
    private (Vector3 Place, int Rooms)? _askedAt;
    private bool _isOutside;

    static ObjectLook() => Statics.OnReset(s_withSeats.Clear);

    public ObjectDesign Design { get; private set; } = null!;

    /// <summary>The parent of all sprites and props. Deactivating it only hides the object.</summary>
    public SceneObject Holder { get; private set; } = null!;

    /// <summary>Renders the whole object.</summary>
    public SpriteRenderer Whole { get; private set; } = null!;

    /// <summary>How many persons sit or lie on it.</summary>
    internal int Occupants
    {
        get => _occupants;
        set
        {
            bool changes = _occupants > 0 != value > 0;
            _occupants = value;
            _leftAt = Clock.Now;
            if (changes && this != null)
                ShowParts();
        }
    }

    /// <summary>Whether it stands under the sky.</summary>
    internal bool IsOutside
    {
        get
        {
            (Vector3, int) now = (Transform.Position, Scenery.RoomChanges);
            if (_askedAt != now)
                _isOutside = Transform.Parent?.Owner.Get<Room>() is { roomType: RoomType.Outside }
                    || _thing is not null && Shelter.StandsUnderTheSky(_thing);
            _askedAt = now;
            return _isOutside;
        }
    }

    /// <summary>The direction that it faces, one unit across the screen: from a bed's head to its foot.</summary>
    internal Vector2 Forward => new Vector2(MathF.Sign(Transform.Scale.X), -0.5f) * (ReferenceEquals(_side, Design.Front) ? 1 : -1);

    internal bool IsCouch => _thing is { ObjectType: "CouchFurn" };

    /// <summary>Whether one person can lie on it across all seats.</summary>
    internal bool IsToLieOn => IsCouch && FacingOf(0) is null;

    /// <summary>The middle of its seats.</summary>
    internal Vector2 MiddleOfSeats => (PlaceOfSeat(0) + PlaceOfSeat(_thing!.SitPointCount - 1)) / 2;

    /// <summary>Whether it is a fixture that people step into, such as a shower, whose front is then drawn over them.</summary>
    private bool IsEnclosure => _thing is StationaryInteractiveObject && Design.Seats.Count == 0 && _side.LayersBehindSeats.Count > 0;

    /// <summary>Adds the sprites to an object.</summary>
    public static ObjectLook Add(SceneObject owner, ObjectDesign design)
    {
        ObjectLook look = owner.Add<ObjectLook>();
        look.Design = design;
        look.Holder = new SceneObject("Look", owner.Transform);
        look.Whole = (SpriteRenderer)new SceneObject("Picture", look.Holder.Transform)
            .Add(new SnowyRenderer { Layer = design.HasRoof ? SnowLayer.Roof : SnowLayer.Caps, Amount = look.MeasureSnow });
        if (design.Front.Shadow.Length > 0)
            (look._shadow = Picture("Shadow", look.Holder.Transform)).SortingOrder = ShadowOrder;
        for (int i = 0; i < Math.Max(design.Front.Layers.Count, design.Back?.Layers.Count ?? 0); i++)
            look._layers.Add(Picture($"Layer{i}", look.Holder.Transform));
        look.ShowSide(isBack: false);
        return look;
    }

    public void ShowSide(bool isBack)
    {
        _side = isBack ? Design.Back ?? Design.Front : Design.Front;
        Whole.Sprite = SpriteCache.Find(_side.Sprite);
        _shadow.Ref()?.Sprite = SpriteCache.Find(_side.Shadow);
        for (int i = 0; i < _layers.Count; i++)
            _layers[i].Sprite = SpriteCache.Find(_side.Layers.ElementAtOrDefault(i) ?? "");
        foreach ((string id, PropPicture picture) in _props)
            picture.Show(_side.Props.GetValueOrDefault(id));
        ShowParts();
    }

    /// <summary>Creates a prop's sprite, which follows the object's rotation.</summary>
    internal void Add(string prop, PropPicture picture)
    {
        _props[prop] = picture;
        picture.Show(_side.Props.GetValueOrDefault(prop));
    }

    /// <returns>The object and seat at this world position.</returns>
    internal static (ObjectLook Thing, int Seat)? FindSeat(Vector2 point)
    {
        foreach (ObjectLook look in s_withSeats)
            if (look.SeatAt(point) is var seat and >= 0)
                return (look, seat);
        return null;
    }

    /// <returns>The piece of furniture within which this world position lies, and its nearest seat.</returns>
    internal static (ObjectLook Thing, int Seat)? FindSeatAround(Vector2 point)
    {
        foreach (ObjectLook look in s_withSeats)
            if (look._thing!.SitPointCount > 0 && look.IsNear(point) && look.IsAround(point))
                return (look, look.NearestSeat(point));
        return null;
    }

    /// <returns>The piece on which nobody stands at this world position, but slides to and from their seat.</returns>
    internal static ObjectLook? FindToSlideOn(Vector2 point) =>
        FindSeatAround(point) is var (thing, seat) && thing.Design.Seats.ElementAtOrDefault(seat) is { IsToSitOn: true } ? thing : null;

    /// <summary>Whether nobody else has a seat on it, or still sits there.</summary>
    internal bool IsOnlyFor(AbstractVillager who) =>
        _thing!.semaphoreOccupants.TrueForAll(other => other.Length == 0 || other == who.Identifier)
        && !Enumerable.Range(0, _thing.SitPointCount).Any(seat => PersonalSpace.IsSeatTaken(PlaceOfSeat(seat), who));

    internal Vector2 PlaceOfSeat(int seat)
    {
        Vector3 place = _thing!.GetSitPointInWorld(seat);
        return new Vector2(place.X, place.Y);
    }

    /// <summary>Where somebody on the seat looks, such as "NE"; null if all look the way that the object's plans say.</summary>
    internal string? FacingOf(int seat)
    {
        string facing = Design.Seats.ElementAtOrDefault(seat)?.Facing ?? "";
        if (Design.Seats.All(other => other.Facing == facing))
            return null;
        bool isBack = !ReferenceEquals(_side, Design.Front), isMirrored = Transform.Scale.X < 0;
        return (facing[0] == 'N' != isBack ? "N" : "S") + (facing[1] == 'E' != (isBack != isMirrored) ? "E" : "W");
    }

    /// <summary>The direction in which somebody on the seat looks.</summary>
    internal Vector2 WayOf(int seat) =>
        FacingOf(seat) is { } facing ? new Vector2(facing[1] == 'E' ? 1 : -1, facing[0] == 'N' ? 0.5f : -0.5f) : Forward;

    /// <summary>How high its slide, which joins the last two seats, is at this world position.</summary>
    internal float HeightOfSlide(Vector2 point)
    {
        int last = Design.Seats.Count - 1;
        Vector2 top = PlaceOfSeat(last - 1);
        float share = Vector2.Distance(top, point) / Vector2.Distance(top, PlaceOfSeat(last));
        return float.Lerp(Design.Seats[last - 1].Height, Design.Seats[last].Height, MathF.Min(1, share));
    }

    /// <summary>The depth at which a person on the seat is drawn.</summary>
    /// <param name="isInFront">Whether they sit at the edge, in front of all layers.</param>
    internal float DepthOfSeat(int seat, bool isInFront = false)
    {
        int behind = _side.LayersBehindSeats.Count == 0 ? 1
            : isInFront ? _side.Layers.Count
            : _side.LayersBehindSeats[Math.Min(seat, _side.LayersBehindSeats.Count - 1)];
        // Of neighbours on a couch, the one higher up on the screen is farther away.
        float farness = Math.Clamp(1 + _thing!.GetSitPoint(seat).Y / 100, 0, 1) * Layer / 4;
        return Transform.Position.Z + Transform.DepthShift - Layer * (behind - 1) - PersonOnLayer + farness;
    }

    protected override void OnStart()
    {
        _thing = Owner.Get<InteractiveObject>();
        _standing = Owner.Get<Standing>();

        // The seats around a table are separate chair objects.
        if (_thing is { SitPointCount: > 0 } && Design.Seats.Count > 0 || IsEnclosure)
            s_withSeats.Add(this);
    }

    protected override void OnRemoved() => s_withSeats.Remove(this);

    internal static float DepthOn(int layersBehind, int place) => -Layer * Math.Max(0, layersBehind - 1) - 0.0002f * (place + 1);

    /// <returns>The prop's renderer, or null if the object has no such prop.</returns>
    internal PropPicture? FindPicture(string prop) => _props.GetValueOrDefault(prop);

    /// <summary>None lies on hot water, nor where somebody sits, and afterwards it has to fall anew.</summary>
    private float MeasureSnow() => Scenery.SnowOutside is > 0 and var snow && _occupants == 0 && !Design.IsSteaming && IsOutside
        ? MathF.Min(snow, (float)(Clock.Now - _leftAt) / Scenery.SnowTime)
        : 0;

    private int SeatAt(Vector2 point)
    {
        if (!IsNear(point))
            return -1;
        for (int i = 0; i < _thing!.SitPointCount; i++)
            if (Vector2.DistanceSquared(PlaceOfSeat(i), point) < SeatRadius * SeatRadius)
                return i;

        return IsEnclosure && _standing!.Ground.Contains(point) ? 0 : -1;
    }

    private bool IsAround(Vector2 point) => _standing is { IsTall: true } && _standing.GroundForFigures.Contains(point);

    private int NearestSeat(Vector2 point) =>
        Enumerable.Range(0, _thing!.SitPointCount).MinBy(seat => Vector2.DistanceSquared(PlaceOfSeat(seat), point));

    private bool IsNear(Vector2 point)
    {
        Vector3 place = Transform.Position;
        return Owner.ActiveInHierarchy && MathF.Abs(place.X - point.X) <= FarthestSeat && MathF.Abs(place.Y - point.Y) <= FarthestSeat;
    }

    private void ShowParts()
    {
        bool isApart = _occupants > 0 && _side.Layers.Count > 0;
        // Pictures that load when they are first drawn would leave nothing but the shadow until then.
        if (_thing is not null)
            TexturePages.Load((isApart ? _layers : [Whole]).Select(static picture => picture.Sprite).OfType<Sprite>());
        Whole.Owner.SetActive(!isApart);
        for (int i = 0; i < _layers.Count; i++)
        {
            _layers[i].Owner.SetActive(isApart);
            _layers[i].Transform.LocalPosition = new Vector3(0, 0, -Layer * i);
        }
    }

    private static SpriteRenderer Picture(string name, Transform parent) => new SceneObject(name, parent).Add<SpriteRenderer>();
}
