using System.Numerics;
using Engine;
using Hearthvale.Character;

public partial class Villager
{
    private const string GhostGirlsDoll = "LostToy12";

    public override void SetCarrying(string id, bool destroy, bool checkForExisting, string? customId)
    {
        if (status is null or { leftHome: true } or { leavingHome: true })
            return;
        if (destroy)
            RemoveCarryObject(customId is { Length: > 0 } ? customId : id);
        else
            PickUp(id, "holdable_" + id, customId);

        if (destroy && id == GhostGirlsDoll && villagerType != VillagerType.ghost)
        {
            Log.Info("dropped ghost girl doll");
            CollectiblesManager.SellOrUnlockCollectible("Toys", 3);
        }

        ShowCarrying();
    }

    public List<VillagerBaby> GetCarryingBabies() => [.. GetCarryingObjects().OfType<VillagerBaby>()];

    public bool IsCaringForBaby() => carryingObjects.Exists(carried => carried.obj is VillagerBaby);

    public Villager? GetCarryingVillager() => GetCarryingObjects().OfType<Villager>().FirstOrDefault();

    public bool IsCarryingObjects() => carryingObjects.Count > 0;

    public List<InteractiveObject> GetCarryingObjects() => carryingObjects.ConvertAll(carried => carried.obj);

    /// <summary>Empties the hands. A mother keeps the children that she expects.</summary>
    public void RemoveAllCarrying()
    {
        UpdateDrop();
        foreach (CarriedObject left in Owner.GetAllInChildren<CarriedObject>())
            Destroy(left.Owner);
        foreach (string id in GetCarryingObjectIds())
            RemoveCarryObject(id);
        AnimationController.IsCarrying = false;
        if (status is { isPregnant: true })
            SetCarryingBaby(status.twins, destroy: false);
    }

    /// <summary>
    /// Moves the carried objects to the hands' position. A baby isn't seen in the shower, nor in a bed seen from its head, where the quilt
    /// covers it.
    /// </summary>
    public void UpdateHoldingPosition()
    {
        if (carryingObjects.Count == 0 || _peepAnimationController == null)
            return;
        CarryPoint hands = _peepAnimationController.GetCarryPoint();
        string action = _peepAnimationController.CurrentAction ?? "";
        bool hidesBaby = action.StartsWith("Shower", StringComparison.Ordinal)
            || Owner.Get<StandingFigure>()?.Spot is { IsUnderQuilt: true, Thing.Forward.Y: > 0 };
        // Or a bowl would hide a child's face.
        float thingSize = 0.3f + 0.7f * _peepAnimationController.BodyScale;
        int babies = 0;
        for (int i = 0; i < carryingObjects.Count; i++)
        {
            if (carryingObjects[i].obj == null)
                continue;
            Transform thing = carryingObjects[i].obj.Transform;
            thing.LocalPosition = carryingObjects[i].obj is VillagerBaby
                ? BabyPlaces.Find(hands, babies++, _peepAnimationController.Skeleton.IsLying)
                : hands.Position + GetCarryingObjectOffset(i, carryingObjects.Count);
            float size = carryingObjects[i].obj is CarriedObject ? thingSize : 1;
            thing.LocalScale = new Vector3(hands.FlipX ? size : -size, size, 1);
            if (carryingObjects[i].obj is VillagerBaby)
                thing.Owner.SetActive(!hidesBaby);
        }
    }

    /// <summary>Spreads several things to both sides of the hands.</summary>
    public static Vector3 GetCarryingObjectOffset(int index, int count)
    {
        bool isOdd = count % 2 == 1;
        if (count < 2 || (index == 0 && isOdd))
            return Vector3.Zero;
        int number = index + 1;
        int x = 4 * ((number - (isOdd ? 1 : 0)) / 2);
        int y = number / 2 % 2 == 0 ? 0 : number / 4 % 2 == 1 ? -4 : 4;
        return new Vector3(number % 2 == 1 ? -x : x, y, y / 1000f);
    }
}
