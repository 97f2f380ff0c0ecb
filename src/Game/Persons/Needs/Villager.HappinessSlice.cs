// What makes a person happy or unhappy, slice by slice. Each term moves the trend within its limits, so their order matters.
public partial class Villager
{
    public override void UpdateHappinessState()
    {
        SimLoopInfo.LoopHappinessData joy = SimLoopInfo.GetSimLoopHappyData();
        int food = GameSave.GetCurrency(Currency.Food);
        FeelOwnState(joy);
        FeelPurse(joy, GameSave.GetCurrency(Currency.Coins));
        FeelLarder(joy, food);
        if (IsSick())
            AdjustHappinessTrend(joy.sickAdjust);
        FeelMess(joy);
        FeelHouse(joy);
        FeelFamily(joy);
        FeelGarden(joy);
        FeelWeather(joy);
        FeelDirt(joy);
        FeelNeeds(joy);
        FollowTrend(joy, food);
    }

    private void FeelOwnState(SimLoopInfo.LoopHappinessData joy)
    {
        if (Happiness < joy.happyLowThreshold)
            AdjustHappinessTrend(joy.happyLowAdjust);
        else if (Happiness > joy.happyHighThreshold)
            AdjustHappinessTrend(joy.happyHighAdjust);
        AdjustHappinessTrend(joy.foodModifier + ActiveFoodGroups() * joy.activeFoodModifier);
    }

    private void FeelPurse(SimLoopInfo.LoopHappinessData joy, int coins)
    {
        if (coins < joy.coinsMinThreshold)
            AdjustHappinessTrend(joy.coinsMinAdjust);
        if (coins < joy.coinsLowThreshold)
            AdjustHappinessTrend(joy.coinsLowAdjust);
        if (coins > joy.coinsOkThreshold)
            AdjustHappinessTrend(joy.coinsOkAdjust);
        if (coins > joy.coinsMidThreshold)
            AdjustHappinessTrend(joy.coinsMidAdjust);
        if (coins > joy.coinsHighThreshold)
            AdjustHappinessTrend(joy.coinsHighAdjust);
    }

    private void FeelMess(SimLoopInfo.LoopHappinessData joy)
    {
        int debris = CollectiblesManager.DebrisCount;
        bool isTidy = Likes(VillagerLikes.organizing);
        if (debris >= joy.debrisMidThreshold || (isTidy && debris >= joy.debrisMidOrganizedThreshold))
            AdjustHappinessTrend(joy.debrisMidAdjust);
        if (debris >= joy.debrisHighThreshold || (isTidy && debris >= joy.debrisHighOrganizedThreshold))
            AdjustHappinessTrend(joy.debrisHighAdjust);
        if (debris <= joy.debrisMinThreshold)
            AdjustHappinessTrend(joy.debrisMinAdjust);
        else if (debris < joy.debrisLowThreshold)
            AdjustHappinessTrend(joy.debrisLowAdjust);
    }

    private void FeelHouse(SimLoopInfo.LoopHappinessData joy)
    {
        AdjustHappinessTrend(HouseJoys.CountUpgrades() * joy.upgradeAdjust);
        int furniture = HouseJoys.CountFurniture();
        AdjustHappinessTrend(furniture > joy.furniturePlacedCount ? joy.furniturePlacedAdjust : furniture);
        foreach (HouseJoys.Joy one in HouseJoys.All)
            if (Array.Exists(one.Likes, Likes) && one.IsThere())
                AdjustHappinessTrend(one.Amount(joy));

        FeelTech(VillagerLikes.cooking, TechType.kitchen, joy.likeCookingMod, joy.likeCookingMod2);
        FeelTech(VillagerLikes.computers, TechType.office, joy.likeComputerMod, joy.likeComputerMod2);
        FeelTech(VillagerLikes.tools, TechType.workshop, joy.likeToolsMod, joy.likeToolsMod2);
    }

    private void FeelTech(VillagerLikes like, TechType tech, int perLevel, int factor)
    {
        if (Likes(like) && perLevel * (GameSave.GetTechLevel(tech) - 1) is >= 1 and var worth)
            AdjustHappinessTrend(worth * factor);
    }

    private void FeelGarden(SimLoopInfo.LoopHappinessData joy)
    {
        bool likesFlowers = Likes(VillagerLikes.flowers), likesBees = Likes(VillagerLikes.bees);
        if (!likesFlowers && !likesBees)
            return;
        (int beds, int lawns) = HouseJoys.CountGardens();
        if (likesFlowers)
        {
            AdjustHappinessTrend(beds * joy.hapTrend_like_flowers);
            AdjustHappinessTrend(-lawns * joy.hapTrend_like_flowers_lawn);
        }

        if (likesBees)
        {
            AdjustHappinessTrend(beds * joy.hapTrend_like_bees);
            AdjustHappinessTrend(-lawns * joy.hapTrend_like_bees_lawn);
        }
    }

    private void FeelWeather(SimLoopInfo.LoopHappinessData joy)
    {
        bool isSunny = WeatherManager.WeatherMatchesString("Sunny"), isFoggy = WeatherManager.WeatherMatchesString("Foggy");
        bool isCloudy = WeatherManager.WeatherMatchesString("Cloudy");
        if (Likes(VillagerLikes.wind) && (isCloudy || WeatherManager.WeatherMatchesString("Stormy")))
            AdjustHappinessTrend(joy.hapTrend_like_wind);
        else if (!Likes(VillagerLikes.wind) && Dislikes(VillagerLikes.wind) && (isSunny || isFoggy))
            AdjustHappinessTrend(joy.hapTrend_dislike_wind);
        FeelSky(isSunny, VillagerLikes.sunlight, joy.hapTrend_like_sunlight, joy.hapTrend_dislike_sunlight);
        FeelSky(isCloudy, VillagerLikes.clouds, joy.hapTrend_like_clouds, joy.hapTrend_dislike_clouds);
        FeelSky(isFoggy, VillagerLikes.fog, joy.hapTrend_like_fog, joy.hapTrend_dislike_fog);
    }

    private void FeelSky(bool isSo, VillagerLikes what, int liked, int disliked)
    {
        if (!isSo)
            return;
        if (Likes(what))
            AdjustHappinessTrend(liked);
        else if (Dislikes(what))
            AdjustHappinessTrend(disliked);
    }

    private void FeelDirt(SimLoopInfo.LoopHappinessData joy)
    {
        if (Likes(VillagerLikes.dirt) && Dirtiness >= joy.like_dirt_threshold)
            AdjustHappiness(joy.hap_like_dirt);
        if (Dislikes(VillagerLikes.dirt) && Dirtiness >= joy.dislike_dirt_threshold)
            AdjustHappiness(joy.hap_dislike_dirt);
        if (Likes(VillagerLikes.sitting))
            AdjustHappinessTrend(HouseJoys.CountFurniture("CouchFurn") * joy.hapTrend_like_sitting);
    }

    private void FeelNeeds(SimLoopInfo.LoopHappinessData joy)
    {
        if (Hunger >= joy.hungerThreshold)
            AdjustHappinessTrend(joy.hungerAdjust);
        if (Health <= joy.healthThreshold)
            AdjustHappinessTrend(joy.healthAdjust);
    }
}
