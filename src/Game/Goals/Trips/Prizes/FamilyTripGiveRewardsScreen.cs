using Engine.Interface;
using Screens;

/// <summary>Shows the biggest prize of a trip when the family is home.</summary>
public sealed class FamilyTripGiveRewardsScreen : RewardScreen
{
    private Label _title = null!;

    /// <param name="further">How many smaller prizes came with it.</param>
    public void SetData(TripEventDefinition trip, string item, int further)
    {
        _title.Text = TripTexts.Titled("FT_RewardsTitle", trip);
        _picture.Sprite = ItemPictures.Of(item);
        _caption.Text = ItemPictures.NameOf(item);
        _note.Text = further > 0 ? TripTexts.Fill("FT_BonusRewards", "[num]", further) : "";
    }

    protected override void Layout()
    {
        base.Layout();
        this.With(Kit.Sheet(TextPlate.Behind((_title = Kit.Title("", 32, Theme.White)).Outlined()).At(240, 44, 800, 48)));
    }
}
