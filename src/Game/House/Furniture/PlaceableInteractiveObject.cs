using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>A piece of furniture that the player places, turns and takes away again.</summary>
public partial class PlaceableInteractiveObject : InteractiveObject
{
    /// <summary>Seen facing "SE" and, mirrored, "SW".</summary>
    public SpriteData _mainSpriteData = new();

    /// <summary>For pieces that look different facing "SW"; no shipped piece does.</summary>
    public SpriteData _mainAltSpriteData = new();

    /// <summary>Seen facing "NW" and, mirrored, "NE"; without a sprite the piece never turns its back.</summary>
    public SpriteData _backSpriteData = new();

    /// <summary>Depth offset toward the camera.</summary>
    public float offSet;

    public int collectibleOffset = -5;

    /// <summary>Its footprint.</summary>
    public FMapGridAdder? _contentAdder { get => field.Ref(); set; }

    /// <summary>Whether it turns to match the wall or seat under it while dragged.</summary>
    public bool _hasAutoOrientation;

    /// <summary>Part of the scene, not of the household's inventory.</summary>
    public bool _startsInScene;

    /// <summary>The id of its inventory instance.</summary>
    public string keyID = "";

    /// <summary>Not dropped yet since it left the inventory.</summary>
    public bool firstDrop = true;

    public bool dragging;
    public bool hasOutline;

    private Collider? _collider;

    public virtual float Offset => offSet + collectibleOffset;

    public Sprite? MainSprite => _mainSpriteData.Sprite;

    public Sprite? AltSprite => _mainAltSpriteData.Sprite;

    public string KeyID
    {
        get => keyID;
        set => keyID = value;
    }

    public bool Dragging => dragging;

    public bool FirstDrop
    {
        get => firstDrop;
        set => firstDrop = value;
    }

    public bool HasOutline
    {
        get => hasOutline;
        set => hasOutline = value;
    }

    public bool HasGlowOutline { get; set; }

    public Outline? Outline { get; private set; }

    public Collider? Collider => _collider;

    public FMapGridAdder? ContentAdder => _contentAdder;

    public bool AnySitOrStandPoints => sitPoints.Count + standPoints.Count > 0;

    public bool AnyStandPoints => standPoints.Count > 0;

    /// <summary>Its sprites, which turn with it.</summary>
    internal ObjectLook? Look { get; set; }

    /// <summary>Reads the named points that are specific to its type.</summary>
    internal virtual void TakePoints(IReadOnlyDictionary<string, IReadOnlyList<Vector2>> points)
    {
    }

    protected static List<Vector2> Take(IReadOnlyDictionary<string, IReadOnlyList<Vector2>> points, string name) =>
        [.. points.GetValueOrDefault(name, [])];

    // Pieces from the inventory are set up when they are placed, not when they are made.
    protected override void OnWake()
    {
        if (_startsInScene)
            base.OnWake();
        else
            allSprites = [.. Owner.GetAllInChildren<SpriteRenderer>(includeInactive: true)];
        _collider = Owner.Get<PolygonCollider>() ?? Owner.Get<Collider>();
        if (mySprite == null)
            mySprite = Owner.Get<SpriteRenderer>();
        if (_contentAdder == null)
            _contentAdder = Owner.Get<FMapGridAdder>();
        _mainSpriteData.Sprite = mySprite?.Sprite;
        _mainSpriteData.HasBackSprite =
            _mainAltSpriteData.HasBackSprite = _backSpriteData.HasBackSprite = _backSpriteData.Sprite is not null;
        facingDirection = "SE";
        SetZ(Offset);
    }
}
