using Heritage;

/// <summary>Gives the household the bonuses of the most famous career that one of its members carries on.</summary>
public sealed class HeritageBonusManager : Singleton<HeritageBonusManager>
{
    private int _appliedFame;

    public IReadOnlyList<IAppliedBonus> IAppliedBonusTypes { get; } = AppliedBonuses.Create();

    /// <summary>Applies the bonuses of this career, unless those of a more famous one are in force.</summary>
    public void FindHeritageCareer(string careerID)
    {
        HeritageDataManager heritage = HeritageDataManager.Instance;
        Career? career = heritage.GetHeritageProgressCache()?.AllCareers().Where(one => one.ID == careerID).MaxBy(one => one.Fame);
        if (career is null || career.Fame <= _appliedFame)
            return;

        _appliedFame = career.Fame;
        heritage.heritageData.UpdateFameEffectCache();
        foreach (FameEffect effect in heritage.GetFameEffectCache()?.Effects ?? [])
            foreach (IAppliedBonus bonus in IAppliedBonusTypes.Where(bonus => bonus.SubTypeID == effect.SubTypeID))
                bonus.Activate(career, villager: null, effect);
    }

    /// <summary>Starts again from the defaults, with the careers of those who live in the house now.</summary>
    public void ApplyToHousehold()
    {
        _appliedFame = 0;
        VillagerManager.Instance.abi = new AppliedBonusInfo();
        foreach (Villager person in VillagerManager.Instance.villagers)
            FindHeritageCareer(person.status?.career.careerObject?.id ?? "");
    }

    protected override void OnWake() => EventManager.Game.NewGenerationStarted += ApplyToHousehold;

    protected override void OnRemoved() => EventManager.Game.NewGenerationStarted -= ApplyToHousehold;
}
