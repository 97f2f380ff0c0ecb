/*
 * Turns the rewards of a bundle into pictures and names. The order matters to ComboPopup, which
 * shows the first entry large and the rest as extras.
 */
using Engine.Drawing;

namespace UI.Store;

/// <summary>One thing in a bundle, as an offer shows it.</summary>
internal sealed record BundleContent(Sprite? Picture, string Name)
{
    /// <summary>Coins first, then the items, then food.</summary>
    public static List<BundleContent> Of(StoreItemDefinition bundle) =>
    [
        .. bundle.rewards.Where(reward => reward.Key == Currency.Coins).Select(OfCurrency),
        .. bundle.itemRewards.Select(OfItem),
        .. bundle.rewards.Where(reward => reward.Key != Currency.Coins).Select(OfCurrency),
    ];

    /// <summary>
    /// The sprite of a pet item comes first; ItemPictures serves the ids that have none.
    /// </summary>
    private static BundleContent OfItem(string id) =>
        new(DataStorage.GetPetItem(id)?.GetPetSprite() ?? ItemPictures.Of(id), ItemPictures.NameOf(id));

    /// <summary>
    /// The currency's key is part of both the picture's name and the text key, so a new currency
    /// needs both.
    /// </summary>
    private static BundleContent OfCurrency(KeyValuePair<string, int> reward) =>
        new(
            Kit.FindPicture("currency-" + reward.Key),
            $"{Utils.NumberFormat(reward.Value)} {Utils.Localize($"Reward_{reward.Key}_Multiple")}");
}
