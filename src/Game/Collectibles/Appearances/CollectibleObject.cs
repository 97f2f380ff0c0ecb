using System.Numerics;

/// <summary>A find of an appearance group. It stays hidden until its group shows it, and goes into the inventory when taken.</summary>
public sealed class CollectibleObject : InteractiveObject
{
    public override string ObjectType => "Collectible";

    public void Activate(Vector2 position)
    {
        Transform.Position = new Vector3(position, Transform.Position.Z);
        SetZ(0);
        Owner.SetActive(true);
        UpdateInterestRectPositionOnly();
    }

    public void Deactivate() => Owner.SetActive(false);

    public override bool AdvanceState(AbstractVillager source)
    {
        Deactivate();
        CollectiblesManager.ItemAcquired(Identifier);
        return true;
    }

    protected override void OnSetup()
    {
        CollectiblesManager.RegisterCollectible(this);
        Deactivate();
    }
}
