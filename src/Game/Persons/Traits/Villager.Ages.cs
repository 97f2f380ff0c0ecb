public partial class Villager
{
    private static readonly (int Age, string Name)[] s_ageAchievements =
        [(35, "StartingOut"), (45, "AllWheels"), (50, "LessonsLife"), (60, "Midlife"), (65, "Wise")];

    protected internal VillagerInfo.AgeData _ageData = new();

    /// <summary>
    /// Age counts slices and the division drops the rest: at 12 slices a year, 35 slices are still
    /// 2 years.
    /// </summary>
    public override int DisplayAge() => _ageData.YearsOf(Age);

    /// <summary>
    /// Without a status both this and IsNotAdult are false, so neither can replace the negation of
    /// the other.
    /// </summary>
    public bool IsAdult() => status is not null && DisplayAge() >= _ageData.ageAdult;

    public bool IsNotAdult() => status is not null && DisplayAge() < _ageData.ageAdult;

    public bool IsElderly() => status is not null && DisplayAge() >= _ageData.ageElderly;

    /// <summary>
    /// Strictly above the limit: with the default of 18 it holds from 19, while IsBreedableAdult
    /// holds from 18.
    /// </summary>
    public bool IsWorkingAdult() => status is not null && DisplayAge() > _ageData.ageUntilLeaveHome;

    public bool IsBreedableAdult() => status is not null && DisplayAge() >= _ageData.ageCanBreed;

    public bool HasGreyHair => status is not null && IsGreyAt(Age);

    public void UpdateHasGreyHair()
    {
        if (AppearanceController is { } look)
            look.HairGreyness = HasGreyHair ? _ageData.amountOfHairGreynessForElderly : 0;
    }

    public override void IncrementAge(int amount)
    {
        if (amount == 0)
            return;
        // Must be read before the base call, since turning grey shows only by comparing the ages
        // before and after.
        bool wasGrey = IsGreyAt(Age);
        base.IncrementAge(amount);
        if (HasGreyHair)
            UpdateHasGreyHair();
        bool turnedGrey = !wasGrey && HasGreyHair;
        if (turnedGrey || DisplayAge() <= _ageData.ageCanBreed)
            RefreshCharacterTexture();

        // Reports all entries reached so far, not just new ones: at 50, the first three.
        foreach ((int age, string name) in s_ageAchievements)
            if (DisplayAge() >= age)
                AchievementManager.UpdateAchievement(name, 1);
    }

    /// <summary>
    /// With the defaults, 60 - 5, grey starts at 55 years, which is 660 slices.
    /// </summary>
    private bool IsGreyAt(int age) => _ageData.YearsOf(age) >= _ageData.ageElderly - _ageData.greyHairOnsetOffset;
}
