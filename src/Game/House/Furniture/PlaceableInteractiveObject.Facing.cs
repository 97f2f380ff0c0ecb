using System.Numerics;
using Engine;
using Navigation;

// A piece faces four ways with two sprites: front and back, each also mirrored. The object itself is mirrored, so that everything on
// it turns along.
public partial class PlaceableInteractiveObject
{
    private bool IsMirrored => Transform.LocalScale.X < 0;

    private bool ShowsBack => _backSpriteData.Sprite is not null && mySprite?.Sprite == _backSpriteData.Sprite;

    /// <param name="direction">"SE", "SW", "NW" or "NE"; other values and unsupported facings are ignored.</param>
    /// <param name="isForInit">Whether the position already accounts for the new facing.</param>
    public void RotateTo(string? direction, bool isForInit = false)
    {
        if (facingDirection == direction)
            return;
        _contentAdder?.RemoveFromMap();
        if (direction is not ("SE" or "SW" or "NW" or "NE") || (direction[0] == 'N' && _backSpriteData.Sprite is null))
            return;
        facingDirection = direction;
        Apply(direction[0] == 'N' ? _backSpriteData : _mainSpriteData, altImage: false);
        if (direction == "SW" && AltSprite is not null)
            Apply(_mainAltSpriteData, altImage: true);
        Flip(direction is "SW" or "NE" ? -1 : 1, isForInit);
    }

    /// <summary>Sets the facing of a piece loaded from the save.</summary>
    public void RotateOnInitialize(string dir)
    {
        // Earlier versions could show more pieces from behind. The opposite side covers the same ground.
        if (_backSpriteData.Sprite is null)
            dir = dir switch { "NW" => "SE", "NE" => "SW", _ => dir };
        RotateTo(dir, isForInit: true);
        SetZ(Offset);
    }

    /// <summary>Rotates a placed piece by one step and saves it.</summary>
    public void RotateAndSave(bool clockwise)
    {
        RoomOccupants.GetUpFrom(this);
        FurnitureOnMapManager.Instance.RemoveFromTypeLists(this, pickUp: true);
        if (AltSprite is not null)
            AltRotate();
        else
            Rotate(clockwise);
        Kit.Sound("FurnitureTurn");
        Drop();
    }

    /// <summary>
    /// Clockwise the piece turns from "SE" to "SW", "NW" and "NE"; without a back it goes between the first two. It passes over a side
    /// for which its room has no place that the player sees.
    /// </summary>
    public void Rotate(bool clockwise)
    {
        (string before, Vector3 place, Room? room) = (facingDirection, Transform.Position, RoomUnder());
        _contentAdder?.RemoveFromMap();
        for (TurnOn(clockwise); facingDirection != before; TurnOn(clockwise))
            if (SearchPlace()?.FindAfterTurn(room) is { } free)
            {
                SetPosition(free);
                return;
            }

        SetPosition(place);
        EventManager.Game.OnDealerSay(new StatusReport(identifier, "NoRoomToTurn", null));
    }

    /// <summary>For a piece with its own sprite for "SW": toggles between the two facings.</summary>
    public void AltRotate()
    {
        _contentAdder?.RemoveFromMap();
        if (IsMirrored)
        {
            Apply(_mainSpriteData, altImage: true);
            Flip(1);
        }
        else
        {
            Flip(-1);
            Apply(_mainAltSpriteData, altImage: true);
        }

        ReadFacing();
        if (IsValidDrop(out Vector3? free))
            return;
        if (free is { } place)
            SetPosition(place);
        else
            Log.Info($"No Valid Spot found for {Name}");
    }

    /// <summary>Sets the mirroring and keeps the piece on the same ground.</summary>
    /// <param name="x">1, or -1 for mirrored.</param>
    public void Flip(float x, bool isForInit = false)
    {
        Vector3 scale = Transform.LocalScale;
        if (scale.X == x)
            return;
        Transform.LocalScale = scale with { X = x };
        float width = mySprite?.Sprite?.Full.MaxX ?? 0;
        if (!isForInit)
            SetPosition(Transform.Position + new Vector3(scale.X == 1 ? width : -width, 0, 0));
    }

    /// <summary>Snaps the piece to the walk grid.</summary>
    public void SetPosition(Vector3 pos)
    {
        Transform.Position = HvGrid.Instance.NodeFromWorldPoint(pos).WorldPosition;
        SetZ(Offset);
        UpdateInterestRectPositionOnly();
    }

    /// <summary>Converts a point given for the facing "SE" to the current facing.</summary>
    public Vector3 GetDirectionAdjustedPoint(Vector3 oriPoint)
    {
        if (mySprite is not { Sprite: { } picture } renderer)
            return oriPoint;
        Vector3 hangs = renderer.Transform.LocalPosition;
        float width = picture.Full.Width;
        float height = picture.Full.Height;
        return facingDirection switch
        {
            "SE" => new Vector3(oriPoint.X + hangs.X, oriPoint.Y + hangs.Y, 1),
            "SW" => new Vector3(-oriPoint.X - hangs.X, oriPoint.Y + hangs.Y, 1),
            "NW" => new Vector3(width - oriPoint.X + hangs.X, -height - oriPoint.Y + hangs.Y, 1),
            _ => new Vector3(oriPoint.X - width - hangs.X, -height - oriPoint.Y + hangs.Y, 1),
        };
    }

    public override Vector3 GetDirectionAdjustedStandPoint(int index) => Adjust(standPoints[index]);

    public override Vector3 GetDirectionAdjustedSitPoint(int index) => Adjust(sitPoints[index]);

    public override Vector3 GetDirectionAdjustedPetSleepPoint(int index) => Adjust(petSleepPoints[index]);

    public override Vector3 GetDirectionAdjustedPetScratchPoint(int index) => Adjust(petScatchPoints[index]);

    public override Vector3 GetDirectionAdjustedPetGuardPoint(int index) => Adjust(petGuardPoints[index]);

    public override Vector3 GetDirectionAdjustedPetHidePoint(int index) => Adjust(petHidePoints[index]);

    /// <summary>Where its users stand or sleep: no wall may be there.</summary>
    public IEnumerable<Vector3> GetBlockingActionPoints() =>
        Enumerable.Range(0, standPoints.Count).Select(GetDirectionAdjustedStandPoint)
            .Concat(Enumerable.Range(0, petSleepPoints.Count).Select(GetDirectionAdjustedPetSleepPoint));

    /// <returns>The room in which the piece stands or hangs; null in the open.</returns>
    private Room? RoomUnder() =>
        Owner.Get<Standing>() is { } standing ? RoomManager.instance?.RoomAt(standing.BeforeWall(standing.Ground).Centre) : null;

    private void TurnOn(bool clockwise)
    {
        // Every turn mirrors the piece, and every other one shows its other side.
        if (_backSpriteData.Sprite is not null && IsMirrored == clockwise)
            Apply(ShowsBack ? _mainSpriteData : _backSpriteData, altImage: false);
        Flip(IsMirrored ? 1 : -1);
        ReadFacing();
    }

    private void ReadFacing() =>
        facingDirection = (ShowsBack, IsMirrored) switch { (true, false) => "NW", (true, true) => "NE", (false, false) => "SE", _ => "SW" };

    private Vector3 Adjust(Vector2 point) => GetDirectionAdjustedPoint(new Vector3(point, 0));

    private void Apply(SpriteData side, bool altImage)
    {
        if (mySprite is { } renderer)
            // The ground that it covers, on which people are dropped, is the same from all sides.
            side.Apply(renderer, collider: null, altImage);
        Look.Ref()?.ShowSide(ReferenceEquals(side, _backSpriteData));
    }
}
