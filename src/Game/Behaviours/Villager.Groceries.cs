// Delivered food: everybody has a look, and says what they think of it.
public partial class Villager
{
    /// <summary>The tuning gives the dislikes of fruit and vegetables without their sign, the others with it.</summary>
    private static readonly (string Type, VillagerLikes Like, string Plan, Func<SimLoopInfo.LoopHappinessData, (int Joy, int Disgust)> Effect)[] s_tastes =
    [
        ("vegetables", VillagerLikes.turnips, "TurnipLove", tuning => (tuning.hap_like_turnips, -tuning.hap_dislike_turnips)),
        ("vegetables", VillagerLikes.fruit, "FruitLove", tuning => (tuning.hap_like_fruit, -tuning.hap_dislike_fruit)),
        ("vegetables", VillagerLikes.vegetables, "VeggyLove", tuning => (tuning.hap_like_vegetables, -tuning.hap_dislike_vegetables)),
        ("vegetables", VillagerLikes.apples, "AppleLove", tuning => (tuning.hap_like_apples, -tuning.hap_dislike_apples)),
        ("meat", VillagerLikes.crabmeat, "SeafoodLove", tuning => (tuning.hap_like_crabmeat, tuning.hap_dislike_crabmeat)),
        ("meat", VillagerLikes.meat, "MeatLove", tuning => (tuning.hap_like_meat, tuning.hap_dislike_meat)),
        ("meat", VillagerLikes.chicken, "PoultryLove", tuning => (tuning.hap_like_chicken, tuning.hap_dislike_chicken)),
        ("dairy", VillagerLikes.milk, "MilkLove", tuning => (tuning.hap_like_milk, tuning.hap_dislike_milk)),
        ("dairy", VillagerLikes.eggs, "EggLove", tuning => (tuning.hap_like_eggs, tuning.hap_dislike_eggs)),
        ("grains", VillagerLikes.carbs, "CarbsLove", tuning => (tuning.hap_like_carbs, tuning.hap_dislike_carbs)),
        ("grains", VillagerLikes.pasta, "PastaLove", tuning => (tuning.hap_like_pasta, tuning.hap_dislike_pasta)),
        ("grains", VillagerLikes.rice, "RiceLove", tuning => (tuning.hap_like_rice, tuning.hap_dislike_rice)),
        ("grains", VillagerLikes.bread, "CarbsLove", tuning => (tuning.hap_like_bread, tuning.hap_dislike_bread)),
    ];

    /// <summary>
    /// Each row of s_tastes is judged by itself, so one delivery can please and disgust the same
    /// person at once. Without a kitchen table no taste applies, but the closing plan is still
    /// added.
    /// </summary>
    internal void PuttingAwayGroceries()
    {
        SimLoopInfo.LoopHappinessData tuning = SimLoopInfo.GetSimLoopHappyData();
        foreach (var taste in s_tastes)
        {
            // Comparing with true makes a missing table count as no groceries.
            if (KitchenTable?.HasGroceriesOfType(taste.Type) != true)
                continue;
            // Somebody who neither likes nor dislikes the food gets no plan and no change in
            // happiness.
            if (Likes(taste.Like))
            {
                // Insert puts a plan ahead of those already there, so later rows come first: with
                // fruit and rice both liked, RiceLove precedes FruitLove.
                Insert($"Sub-{taste.Plan}");
                AdjustHappiness(taste.Effect(tuning).Joy);
            }
            else if (Dislikes(taste.Like))
            {
                // Added as it is, because the table has already brought the sign into line: a
                // tuning value of 5 for disliked fruit arrives as -5. A dislike shows no plan of
                // its own.
                AdjustHappiness(taste.Effect(tuning).Disgust);
            }
        }

        // Pet food matters only for adults; children get their own plan whatever was delivered.
        if (!IsAdult())
            Append("Sub-PuttingAwayGroceries-Kid");
        else
            Append(KitchenTable?.HasGroceriesOfType("petFood") == true ? "Sub-PuttingAwayPetFood" : "Sub-PuttingAwayGroceries-Adult");
    }
}
