public static partial class SimLoopInfo
{
    /// <summary>What makes people happy, now (hap) and in the long run (hapTrend).</summary>
    public class LoopHappinessData
    {
        /// <summary>
        /// Thresholds come in bands, each with its own signed adjustment, and must stay in
        /// ascending order. The effect of coins isn't a steady climb: -75 at the 100 band and -30
        /// at 1000, then 35 at 8000, 25 at 50000 and 15 at 100000. The organized debris thresholds,
        /// 5 and 10, are half the usual 10 and 20, and debrisMinThreshold starts at 0.
        /// happyLowAdjust is positive and happyHighAdjust negative, which pulls extremes back to
        /// the middle. Newtonsoft.Json matches a field without an attribute by its name, so keep
        /// odd spellings such as matriach unless the data changes too.
        /// </summary>
        public int
            happyLowThreshold = 25, happyLowAdjust = 100, happyHighThreshold = 85, happyHighAdjust = -100, foodModifier = -20,
            activeFoodModifier = 10, coinsMinThreshold = 100, coinsMinAdjust = -75, coinsLowThreshold = 1000,
            coinsLowAdjust = -30, coinsOkThreshold = 8000, coinsOkAdjust = 35, coinsMidThreshold = 50000, coinsMidAdjust = 25,
            coinsHighThreshold = 100000, coinsHighAdjust = 15, foodMinThreshold = 50, foodMinAdjust = -100,
            foodLowThreshold = 250, foodLowAdjust = -100, sickAdjust = -150, debrisMidThreshold = 10,
            debrisMidOrganizedThreshold = 5, debrisMidAdjust = -40, debrisHighThreshold = 20, debrisHighOrganizedThreshold = 10,
            debrisHighAdjust = -40, debrisMinThreshold, debrisMinAdjust = 50, debrisLowThreshold = 5, debrisLowAdjust = 25,
            upgradeAdjust = 5, furniturePlacedCount = 30, furniturePlacedAdjust = 30, likeArt = 3, likeTools = 10, likeFish = 15,
            likeBathing = 10, likeExercise = 15, likeMusic = 15, likePinball = 45, likePinballPachinko = 15, likeSwimming = 35,
            likeHammock = 15, likeBBQ = 25, likeCookingMod = 25, likeCookingMod2 = 20, likeComputerMod = 25,
            likeComputerMod2 = 20, likeToolsMod = 25, likeToolsMod2 = 20, patriarchCareerMod = 10, matriarchCareerMod = 10,
            childAdjust = 50, petAdjust = 30, lonelyAdjust = -75, popBaseModifier = -20, popModifier = 40, compatibleMod = 30,
            hapTrend_like_crowd = 20, hapTrend_dislike_crowd = 20, hapTrend_like_butterfly = 20, hapTrend_like_snakes = 20,
            hapTrend_dislike_snakes = 20, hapTrend_like_wind = 20, hapTrend_dislike_wind = 20, hapTrend_like_flowers = 20,
            hapTrend_like_flowers_lawn = 20, hapTrend_like_bees = 20, hapTrend_like_bees_lawn = 20, stompAnt_odds = 30,
            stompAnt_odds_likeAnts = 10, stompAnt_odds_dislikeAnts = 70, hap_like_turnips = 1, hap_dislike_turnips = 1,
            hap_like_crabmeat = 1, hap_dislike_crabmeat = -1, hap_like_fruit = 1, hap_dislike_fruit = 1, hap_like_vegetables = 1,
            hap_dislike_vegetables = 1, hap_like_carbs = 1, hap_dislike_carbs = -1, hap_like_apples = 1, hap_dislike_apples = 1,
            hap_like_meat = 1, hap_dislike_meat = -1, hap_like_chicken = 1, hap_dislike_chicken = -1, hap_like_milk = 1,
            hap_dislike_milk = -1, hap_like_eggs = 1, hap_dislike_eggs = -1, hap_like_pasta = 1, hap_dislike_pasta = -1,
            hap_like_rice = 1, hap_dislike_rice = -1, hap_like_bread = 1, hap_dislike_bread = -1, hapTrend_like_blue = 20,
            hapTrend_dislike_blue = -20, hapTrend_like_green = 20, hapTrend_dislike_green = -20, hapTrend_like_red = 20,
            hapTrend_dislike_red = -20, hapTrend_like_yellow = 20, hapTrend_dislike_yellow = -20, hapTrend_like_wood = 20,
            hapTrend_dislike_wood = -20, hapTrend_like_holidays = 20, hapTrend_dislike_holidays = -20, hapTrend_like_roses = 20,
            hapTrend_dislike_roses = -20, hapTrend_like_airplanes = 20, hapTrend_dislike_airplanes = -20,
            hapTrend_like_sunlight = 20, hapTrend_dislike_sunlight = -20, hapTrend_like_clouds = 20,
            hapTrend_dislike_clouds = -20, hapTrend_like_fog = 20, hapTrend_dislike_fog = -20, like_dirt_threshold = 50,
            hap_like_dirt = 1, dislike_dirt_threshold = 20, hap_dislike_dirt = -1, hapTrend_like_sitting = 20,
            hap_like_stories = 1, hungerThreshold = 90, hungerAdjust = -100, healthThreshold = 10, healthAdjust = -100,
            happyTrendToHapppyMod = 100, happyChangeMin = -5, happyChangeMax = 5, happyChangeFoodThreshold = 5,
            happyChangeFoodSet = -2, happyCurveMod = 2, happyCurveMin = 20, happyCurveMax = 80, trendDecay = 2,
            scoldHTAdjust = -10, scoldHappyAdjust = -1, praiseHTAdjust = 10, praiseHappyAdjust = 1, praiseHappyChance = 50,
            matriachMarriageHappy = 10, matriachMarriageHT = 300, patriachMarriageHappy = 10, patriachMarriageHT = 300,
            matriachConceiveHT = 300, conceiveHappyMod = 5, patriachConceiveHT = 300, conceiveHappyBase = 20,
            matriachFailConceiveHT = -50, matriachFailConceiveHappy = -3, patriachFailConceiveHT = -50,
            patriachFailConceiveHappy = -3, orgFoodHappyBase, orgFoodHappyRand = 3, orgFoodHTBase = 5, orgFoodHTRand = 10,
            hap_VIPInsideTent = 25, hapTrend_VIPInsideTent = 200, eng_VIPInsideTent = 50, health_VIPLawnChair = 5,
            eng_VIPLawnChair = 25, health_VIPYogaMats = 10, hunger_VIPYogaMats = 10, eng_VIPYogaMats = -20, health_VIPPushUps = 3,
            hunger_VIPPushUps = 10, eng_VIPPushUps = -10;
    }
}
