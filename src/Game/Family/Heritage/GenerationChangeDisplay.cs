/*
 * Shows one rise in fame, with the old rank and bonus beside the new ones. Create lays out empty
 * labels, and FamePage calls Show whenever it opens with a rise to report. Show overwrites all the
 * labels, so one row serves any number of changes.
 */
using Engine;
using Engine.Interface;
using Heritage;

namespace Screens;

/// <summary>A row of the fame page: a career's fame and bonus before and after a rise.</summary>
internal sealed class GenerationChangeDisplay : Component
{
    private Label CareerTitle = null!, OldFameValue = null!, NewFameValue = null!, OldBonusValue = null!, NewBonusValue = null!;

    public static GenerationChangeDisplay Create()
    {
        GenerationChangeDisplay row = Kit.Make<GenerationChangeDisplay>("FameChange");
        return row.With(
            row.CareerTitle = Kit.Text("", 18, Theme.White).At(0, 0, 190, 26),
            row.OldFameValue = Kit.Text("", 18, Theme.White).At(200, 0, 225, 26),
            row.OldBonusValue = Kit.Text("", 15, Theme.Cream).At(200, 26, 225, 22),
            row.NewFameValue = Kit.Text("", 18, Theme.White).At(435, 0, 245, 26),
            row.NewBonusValue = Kit.Text("", 15, Theme.Cream).At(435, 26, 245, 22));
    }

    public void Show(CareerChangeDetails change)
    {
        // The name in the change is a text key and is translated only here.
        CareerTitle.Text = Utils.Localize(change.Name);
        // Translated in two steps: a fame of 2 first becomes the rank text for "Rank 2", which is
        // then put into the sentence for the old fame.
        OldFameValue.Text = Utils.Localize("uiTreeFameOnce", [CareerDisplayEntry.RankOf(change.oldValue)]);
        NewFameValue.Text = Utils.Localize("uiTreeFameNow", [CareerDisplayEntry.RankOf(change.newValue)]);
        OldBonusValue.Text = CareerDisplayEntry.BonusOf(change.oldBonus);
        NewBonusValue.Text = CareerDisplayEntry.BonusOf(change.newBonus);
    }
}
