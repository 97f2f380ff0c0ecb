using Heritage;

/// <summary>Holds the heritage bonuses and their table of values. The game activates none of them: only fame is inherited.</summary>
public sealed class HeritageBonusManager : Singleton<HeritageBonusManager>
{
    public IReadOnlyList<IAppliedBonus> IAppliedBonusTypes { get; private set; } = [];

    /// <summary>Null until a career of the household has been looked up.</summary>
    public FameEffectContainer? fameEffectCache { get; private set; }

    private static HeritageDataManager Data => HeritageDataManager.Instance;

    public void LoadAppliedBonusSubTypes() => IAppliedBonusTypes = AppliedBonuses.Create();

    /// <summary>Reads the table anew if the family's progress holds this career.</summary>
    public void FindHeritageCareer(string careerID)
    {
        if (Data.GetHeritageProgressCache()?.AllCareers().Any(career => career.ID == careerID) != true)
            return;

        Data.heritageData.UpdateFameEffectCache();
        fameEffectCache = Data.GetFameEffectCache();
    }

    protected override void OnWake() => LoadAppliedBonusSubTypes();
}
