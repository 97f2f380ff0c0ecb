public partial class VillagerSave
{
    /// <summary>Rolls a new person's needs and constitution.</summary>
    public void InitStats()
    {
        SimLoopInfo.PeepCreationInfo data = SimLoopInfo.GetPeepCreateData();
        happiness = RandomController.Roll(data.happyBase, data.happyRand);
        happinessTrend = RandomController.Roll(data.happyTrendBase, data.happyTrendRand);
        energy = RandomController.Roll(data.energyBase, data.energyRand);
        hunger = RandomController.Roll(data.hungerBase, data.hungerRand);
        dirtiness = RandomController.Roll(data.dirtBase, data.dirtRand);
        poo = RandomController.Roll(data.pooBase, data.pooRand);
        fertility = RandomController.Roll(data.fertBase, data.fertRand);
        procreationDesire = RandomController.Roll(data.procreateBase, data.procreateRand);

        // The fragile roll comes second and overrides this one. With independent chances of 20
        // percent for robust and 10 for fragile, 10 percent end up fragile, 18 robust (20 times
        // 0.9) and 72 normal. Swapping the two steps would change these shares.
        condition = RandomController.Chance(data.robustChance) ? VillagerCondition.robust : VillagerCondition.normal;
        if (RandomController.Chance(data.fragileChance))
            condition = VillagerCondition.fragile;
    }

    /// <summary>Rerolls the person's likes and dislikes, which never overlap.</summary>
    public void SetNewLikesAndDislikes()
    {
        SimLoopInfo.PeepCreationInfo data = SimLoopInfo.GetPeepCreateData();
        int likeCount = RollCount(data.like4odds, data.like3odds, data.like2odds, data.like1odds);
        List<int> liked = RandomController.GetRandomUniqueNumbers((int)VillagerLikes.maxLikes, likeCount);
        likes = liked.ConvertAll(like => (VillagerLikes)like);

        int dislikeCount = RollCount(data.dislike4odds, data.dislike3odds, data.dislike2odds, data.dislike1odds);
        // Taking the likes out before the draw is what keeps the two lists apart. The dislikes are
        // drawn from what is left, so the likes have to be rolled first.
        List<int> left = [.. Enumerable.Range(0, (int)VillagerLikes.maxLikes).Except(liked)];
        dislikes = left.GetRandom(dislikeCount).ConvertAll(dislike => (VillagerLikes)dislike);
    }

    /// <summary>
    /// Replaces the value without touching the rolled stats or likes.
    /// </summary>
    public void SetNewOrientation(PeepOrientation newOrientation) => orientation = newOrientation;

    /// <param name="odds">For the highest count first, down to one.</param>
    private static int RollCount(params int[] odds)
    {
        // Tries the odds in order and stops at the first success, so its index equals the number
        // of failed rolls. With four odds, a miss and then a hit give index 1 and a count of 4 - 1
        // = 3. If all four miss, FindIndex returns -1 and the count is 0. Each later chance thus
        // applies just when the earlier ones have failed.
        int missed = Array.FindIndex(odds, RandomController.Chance);
        return missed < 0 ? 0 : odds.Length - missed;
    }
}
