using Newtonsoft.Json;
using static VillagerCareerData;

// Progress, pay and promotion.
public partial class VillagerSkills
{
    /// <summary>Whether there is no higher level. True without a career.</summary>
    [JsonIgnore]
    public bool IsMaxed => careerLevel + 1 >= (careerObject.monthDaysReset?.Length ?? 0);

    /// <summary>Books one piece of work. It uses up the bonuses won on the wheel.</summary>
    /// <param name="fromBehaviour">Whether the work was done in play, which pays more than work during an absence.</param>
    public void AdvanceCareer(Villager person, bool includePay, bool forcePromotion, bool fromBehaviour)
    {
        CareerData tuning = GetCareerData();
        RouletteSettings wheel = GameSave.GetRouletteSettings();
        if (!IsMaxed)
            careerProgress += ProgressGain(tuning, wheel.CareerBonusMultiplier);
        wheel.CareerBonusMultiplier = 1;

        if (includePay)
            Pay(person, tuning, fromBehaviour);
        if (forcePromotion && !IsMaxed)
            careerProgress = tuning.maxProgress + 1;
        if (careerProgress >= tuning.maxProgress)
            FinishLevel(person, tuning);

        EventManager.Game.OnCareerIncrease(GetCareerType(), 1);
    }

    private int ProgressGain(CareerData tuning, int multiplier)
    {
        int level = Math.Max(0, careerLevel);
        float bonus = tuning.bonusProgress.ElementAtOrDefault(Math.Min(level, tuning.bonusProgress.Length - 1));

        // The wheel's bonus must count for something in a house without upgrades too.
        int tech = multiplier > 1 ? Math.Max(1, TechLevel()) * multiplier : TechLevel();
        float effort = tuning.increment + tech * tuning.techMultiplier;
        return (int)MathF.Round(effort / ((level + 1) * tuning.levelDivisor) + bonus, MidpointRounding.ToEven);
    }

    private int TechLevel() => GetCareerType() switch
    {
        CareerType.kitchen => GameSave.GetTechLevel(TechType.kitchen),
        CareerType.office => GameSave.GetTechLevel(TechType.office),
        CareerType.workshop => GameSave.GetTechLevel(TechType.workshop),
        _ => 1,
    };

    private void Pay(Villager person, CareerData tuning, bool fromBehaviour)
    {
        RouletteSettings wheel = GameSave.GetRouletteSettings();
        int bonus = wheel.CoinBonusMultiplier;
        wheel.CoinBonusMultiplier = 1;
        float pay = tuning.salaryPercentage * salary * bonus * (fromBehaviour ? tuning.salaryMultiplier : 1);
        int coins = Math.Max(tuning.minimumWage * bonus, (int)pay);
        GameSave.GainCoins(coins, "work", "advance career");
        person.Remark("eSayGotPaid");
    }

    private void FinishLevel(Villager person, CareerData tuning)
    {
        if (!IsMaxed)
            Promote(person);
        careerProgress = IsMaxed ? tuning.maxProgress : 0;
        if (IsMaxed && TopAchievement() is { } achievement)
            AchievementManager.UpdateAchievement(achievement, 1);
    }

    private void Promote(Villager person)
    {
        AchievementManager.UpdateAchievement("MovinUp", 1);
        careerLevel++;
        UpdateSalary();
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_Promotion, person.SaveData, null);
        VillagerManager.Instance.MakeAllVillagersDoIt("Celebrate", 0, int.MaxValue, VillagerGender.none, 0);
        // Whoever else is at work goes on.
        if (person.CanJoin("Celebrate"))
            person.StartPlan("Celebrate");
    }

    private string? TopAchievement() => GetCareerType() switch
    {
        CareerType.kitchen => "CookinCaptain",
        CareerType.office => "OfficeOverlord",
        CareerType.workshop => "WorkshopWarrier",
        _ => null,
    };
}
