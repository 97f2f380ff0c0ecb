using Engine;
using Engine.Drawing;

/// <summary>The open fridge shows how much food is left.</summary>
public sealed class PropFridge : Prop
{
    /// <summary>Plenty, little, enough; then the same for the better fridge.</summary>
    public List<Sprite> fridgeFrames = [];

    public SpriteRenderer? myRenderer;
    public BreadAndCansProp? fridgeBreadsAndCans;

    public override void Activate(bool playSound)
    {
        base.Activate(playSound: true);
        int food = GameSave.GetCurrency(Currency.Food);
        SimLoopInfo.LoopFoodStoreData levels = SimLoopInfo.GetSimLoopFoodStoreData();
        int state = food >= levels.foodAbundantLevel ? 0 : food < levels.foodOkLevel ? 1 : 2;
        fridgeBreadsAndCans.Ref()?.breadOrCans(state);
        if (GameController.IsMainHouse() && GameSave.IsServerInventoryItemAcquired("KitchenSuperFridge"))
            state += 3;
        if (state < fridgeFrames.Count)
            myRenderer.Ref()?.Sprite = fridgeFrames[state];
        EventManager.System.OnCurrencyUpdated(Currency.Food, food);
    }

    // Every prop is switched off when it appears, and a closed fridge makes no noise then.
    public override void Deactivate(bool playSound) => base.Deactivate(playSound: isActive);

    // Each fridge has its own sprites, so both halves of the list are the same.
    internal override void TakePicture(PropPicture picture)
    {
        myRenderer = picture.Renderer;
        fridgeFrames = [.. picture.Frames, .. picture.Frames];
    }
}
