using Engine;

/// <summary>An area that returns any furniture in it to the inventory when it is activated.</summary>
public sealed class ReturnFurnitureInArea : Component
{
    /// <summary>Touches pass through the area.</summary>
    public bool _isInputSystemIgnored = true;

    private Collider? _collider;

    public void TouchStart(GameInputControl handler)
    {
        if (_isInputSystemIgnored)
            handler.SkipThisObject();
    }

    public void ReturnFurniture()
    {
        if (_collider is null)
            Log.Error($"Could not return furniture missing collider on {Name}.");
        else if (FurnitureOnMapManager.Present is { Loaded: true })
            Process();
        else
            FurnitureOnMapManager.OnFurnitureOnMapLoaded += Process;
    }

    protected override void OnWake() => _collider = Owner.Get<Collider>();

    protected override void OnEnabled() => ReturnFurniture();

    protected override void OnRemoved() => FurnitureOnMapManager.OnFurnitureOnMapLoaded -= Process;

    private void Process()
    {
        FurnitureOnMapManager.OnFurnitureOnMapLoaded -= Process;
        if (!IsActiveAndEnabled)
            return;
        Dictionary<Collider, PlaceableInteractiveObject> pieces = FurnitureOnMapManager.Instance.ByCollider();
        FurnitureOnMapManager.Instance.PutInBoxes([.. Colliders.On(_collider!, ColliderSet.Placed)
            .Select(hit => pieces.GetValueOrDefault(hit)).OfType<PlaceableInteractiveObject>()]);
    }
}
