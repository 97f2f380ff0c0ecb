/*
 * Switches between two sprites by the food in store: OnStart chooses at first, then PropFridge
 * calls breadOrCans whenever it is activated.
 */
using Engine;
using Engine.Drawing;

/// <summary>What doesn't fit into the fridge: bread in times of plenty, or else cans.</summary>
public sealed class BreadAndCansProp : Prop
{
    public SpriteRenderer? fridgeBreads, fridgeCans;

    /// <param name="fridgeState">0 for plenty, 2 for enough.</param>
    public void breadOrCans(int fridgeState)
    {
        // Only the renderers are switched: the cans' object is a child of the bread's and would
        // vanish with it.
        fridgeBreads.Ref()?.Enabled = fridgeState == 0;
        fridgeCans.Ref()?.Enabled = fridgeState == 2;
    }

    internal override void TakePicture(PropPicture picture)
    {
        fridgeBreads = picture.Renderer;
        fridgeCans = new SceneObject("Cans", picture.Renderer.Transform).Add<SpriteRenderer>();
        fridgeCans.Sprite = picture.Frames.ElementAtOrDefault(1);
        // 1 matches neither case, so both stay hidden until OnStart or the fridge decides.
        breadOrCans(fridgeState: 1);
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
