using Engine;
using Engine.Drawing;

/// <summary>The contents of the open fridge.</summary>
public sealed class BreadAndCansProp : Prop
{
    public SpriteRenderer? fridgeBreads, fridgeCans;

    /// <param name="fridgeState">0 for plenty, 2 for enough.</param>
    public void breadOrCans(int fridgeState)
    {
        fridgeBreads.Ref()?.Enabled = fridgeState == 0;
        fridgeCans.Ref()?.Enabled = fridgeState == 2;
    }

    protected override void OnStart()
    {
        int food = GameSave.GetCurrency(Currency.Food);
        SimLoopInfo.LoopFoodStoreData levels = SimLoopInfo.GetSimLoopFoodStoreData();
        if (food >= levels.foodAbundantLevel)
            fridgeBreads.Ref()?.Enabled = true;
        else if (food > levels.foodOkLevel)
            fridgeCans.Ref()?.Enabled = true;
    }
}
