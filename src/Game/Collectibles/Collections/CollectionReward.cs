namespace Screens;

/// <summary>Shows what the family gets for completing the collection of an event or a trip.</summary>
public sealed class CollectionReward : RewardScreen
{
    public void SetData(string descKey, string item)
    {
        _caption.Text = ItemPictures.NameOf(item);
        _note.Text = Utils.Localize(descKey);
        _picture.Sprite = ItemPictures.Of(item);
    }
}
