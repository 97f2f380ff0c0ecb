/*
 * Builds one row of the fame page from a career and its position in the list. Create makes the
 * component first and then stores the labels in it while it lays them out. RankOf and BonusOf are
 * shared with GenerationChangeDisplay, so both show ranks and bonuses in the same words.
 */
using Engine;
using Engine.Interface;
using Engine.Text;
using Heritage;

namespace Screens;

/// <summary>A row of the fame page: a career, how well the family is known for it, and a wreath for each level.</summary>
internal sealed class CareerDisplayEntry : Component
{
    public const float Width = 648;

    /// <summary>
    /// Fame 3 gives three full wreaths and four pale ones. Fame above 7 shows no more than seven.
    /// </summary>
    private const int MostFame = 7;

    /// <summary>
    /// The row number modulo the length picks the colour, so neighbouring rows alternate.
    /// </summary>
    private static readonly Colour[] s_colors = [Theme.Tray, Theme.Cream];

    private Label CareerName = null!, CareerRank = null!, CareerBonus = null!;

    public static string RankOf(int fame) => Utils.Localize($"Rank {fame}");

    /// <summary>
    /// Rounds half to even before the text is looked up: 2.5 asks for "Bonus 2" and 3.5 for "Bonus
    /// 4".
    /// </summary>
    public static string BonusOf(float bonus) => Utils.Localize($"Bonus {(int)MathF.Round(bonus)}");

    public static CareerDisplayEntry Create(Career career, int row)
    {
        CareerDisplayEntry entry = Kit.Make<CareerDisplayEntry>("Career");
        return entry.With(
            Kit.Tray(s_colors[row % s_colors.Length], 16).Fill(),
            Kit.Picture($"career-{career.CategoryName}").At(12, 11, 48, 48),
            entry.CareerName = Kit.Text(career.Name ?? "", 20).At(72, 10, 220, 28),
            entry.CareerRank = Kit.Text(RankOf(career.Fame), 16, Theme.Soft).At(72, 38, 220, 22),
            Kit.Row(0, [.. Enumerable.Range(1, MostFame).Select(level => Wreath(isWon: level <= career.Fame))]).At(296, 20, 196, 30),
            entry.CareerBonus = Kit.Text(BonusOf(career.SuccessChance), 16, Theme.Deep(Theme.Leaf), TextAlign.Right).At(496, 20, 138, 30))
            .PreferredSize(Width, 70);
    }

    /// <summary>
    /// Empties the texts only; the picture and the wreaths stay as Create made them.
    /// </summary>
    public void ClearData() => CareerName.Text = CareerRank.Text = CareerBonus.Text = "";

    private static Image Wreath(bool isWon)
    {
        Image wreath = Kit.Picture("fame").PreferredSize(28, 28);
        wreath.Colour = Colour.White.WithAlpha(isWon ? 1 : 0.2f);
        return wreath;
    }
}
