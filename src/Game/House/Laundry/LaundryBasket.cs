using System.Numerics;
using Engine;

/// <summary>While baskets stand in the house, the socks go into one of them instead of on the pile.</summary>
public sealed class LaundryBasket : PlaceableInteractiveObject
{
    public const string Type = "LaundryBasket";
    private const string Full = "Full";

    private static LaundryBasket? s_chosen;

    static LaundryBasket() => Statics.OnReset(static () => s_chosen = null);

    /// <summary>The one that takes the socks, or null.</summary>
    public static LaundryBasket? ChosenBasket => s_chosen.Ref();

    /// <summary>The one that took the socks was sold, or went back to the inventory with its room.</summary>
    internal static bool HasLostChosen => s_chosen is not null && ChosenBasket is null;

    public override float Offset => offSet;

    private static SockPileInterObject? Pile => SockPileInterObject.Instance;

    private static List<LaundryBasket> Placed => [.. FurnitureOnMapManager.Instance.GetAllFurnitureOfType(Type).OfType<LaundryBasket>()];

    /// <summary>Where persons stand to use it.</summary>
    public Vector3 GetStepPosition() => GetStandPointInWorld(ensureWalkablePoint: true);

    /// <summary>Keeps the chosen basket if it still stands; else takes the one at the saved place, or any.</summary>
    internal static void Choose()
    {
        List<LaundryBasket> placed = Placed;
        if (ChosenBasket is not { } chosen || !placed.Contains(chosen))
        {
            Vector2 saved = GameSave.LaundryBasketLoc.AsVector2();
            s_chosen = placed.Find(basket => basket.GetStepPosition().AsVector2() == saved) ?? placed.GetRandom();
        }

        GameSave.LaundryBasketID = ChosenBasket?.keyID ?? "";
        GameSave.LaundryBasketLoc = ChosenBasket?.GetStepPosition() ?? Vector3.Zero;
        placed.ForEach(basket => basket.SetFull(false));
        Pile?.checkSockCount();
    }

    public void SetFull(bool full)
    {
        if (full)
            ActivateProp(Full);
        else
            DeactivateProp(Full);
    }

    public override string GetObjectPlan(AbstractVillager villager, out Room? pRoom, out InteractiveObject? pObject)
    {
        (pRoom, pObject) = (null, null);
        return Pile?.GetObjectPlan(villager, out pRoom, out pObject) ?? "";
    }

    public override void Touched(GameInputControl handler)
    {
        if (!InventoryBar.IsDecorateModeOn)
            Pile?.TellCount(this);
        base.Touched(handler);
    }

    public override void StopDrag()
    {
        base.StopDrag();
        Choose();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Choose();
    }
}
