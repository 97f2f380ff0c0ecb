// How a person feels about those it lives with.
public partial class Villager
{
    private void FeelFamily(SimLoopInfo.LoopHappinessData joy)
    {
        VillagerManager manager = VillagerManager.Instance;
        Villager? matriarch = manager.GetMatriarch(), patriarch = manager.GetPatriarch();
        if (this == patriarch)
            AdjustHappinessTrend(LevelForJoy() * joy.patriarchCareerMod);
        else if (this == matriarch)
            AdjustHappinessTrend(LevelForJoy() * joy.matriarchCareerMod);
        else
            AdjustHappinessTrend(joy.childAdjust);

        int company = manager.GetPopulation(kidsOnly: false, countLeftHome: false, includePets: true);
        AdjustHappinessTrend(company == 1 ? joy.lonelyAdjust : joy.popBaseModifier + joy.popModifier * (company - 1));
        if (matriarch != null && patriarch != null && (this == matriarch || this == patriarch))
            AdjustHappinessTrend((2 - Math.Abs(DifferenceOfDesire(matriarch, patriarch))) * joy.compatibleMod);
        FeelCrowd(joy, manager.GetPopulation(kidsOnly: false, countLeftHome: false, includePets: false));
    }

    // Having no career counts as the lowest level, not the highest.
    private int LevelForJoy() => CareerLevel == CareerLevel.none ? 0 : (int)CareerLevel;

    private void FeelCrowd(SimLoopInfo.LoopHappinessData joy, int persons)
    {
        if (Likes(VillagerLikes.crowds) && persons > 3)
            AdjustHappinessTrend(joy.hapTrend_like_crowd * (persons - 3));
        if (Dislikes(VillagerLikes.crowds) && persons > 1)
            AdjustHappinessTrend(joy.hapTrend_dislike_crowd * (1 - persons));
    }

    private static int DifferenceOfDesire(Villager one, Villager other) =>
        (int)(6 - (one.ProcreationDesire / 20f + 1) - (6 - (other.ProcreationDesire / 20f + 1)));
}
