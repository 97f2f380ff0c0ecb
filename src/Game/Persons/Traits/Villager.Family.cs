using Engine;

// Gender, couples, and the wish for children.
public partial class Villager
{
    /// <summary>Texts for the wish for children, from none to the strongest; one for each ten points.</summary>
    private static readonly string[] procreationWantIds =
    [
        "NoWay", "NoWay", "NotReally", "NotReally", "Maybe", "Maybe", "WouldBeNice", "WouldBeNice", "Definitely", "Definitely",
        "Definitely",
    ];

    public VillagerGender Gender => status?.gender ?? VillagerGender.none;

    public PeepOrientation Orientation => status!.orientation;

    /// <param name="gender">Name of a <see cref="VillagerGender"/>.</param>
    public bool IsSameGender(string gender) => Enum.TryParse(gender, out VillagerGender asked) && asked == Gender;

    public static bool CheckCoupleType(string type)
    {
        VillagerManager manager = VillagerManager.Instance;
        bool isCouple = manager.GetMatriarch() != manager.GetPatriarch();
        switch (type)
        {
            case "Single":
                return !isCouple;
            case "Couple":
                return isCouple;
            case "Straight":
                return isCouple && !manager.CoupleIsSameSex();
            case "SameSex":
                return manager.CoupleIsSameSex();
            default:
                Log.Error("Unhandled Couple Type");
                return false;
        }
    }

    public int Fertility
    {
        get => status?.fertility ?? 0;
        set => status?.fertility = Need(value);
    }

    public int ProcreationDesire
    {
        get => status?.procreationDesire ?? 0;
        set => status?.procreationDesire = Need(value);
    }

    /// <summary>How much the person wants children, in words.</summary>
    public string WantsKids => Utils.Localize(procreationWantIds[ProcreationDesire / 10]);

    /// <summary>5, not at all, to 0, very much.</summary>
    public float ProcreationDesireIndex() => 5 - ProcreationDesire / 20f;

    public bool IsPregnant() => status?.isPregnant ?? false;

    /// <summary>The mother's age, in slices, when the pregnancy began.</summary>
    public int ImpregnatedAt() => status?.impregnated ?? 0;

    public bool CanBreed()
    {
        bool can = VillagerManager.Instance.RoomForVillagers() > 0 && DisplayAge() > _ageData.ageCanBreed && Health > 0 && !IsPregnant();
        if (showDebug)
            DebugTool.Log($"Can I breed {Owner.Name} {can}");
        return can;
    }
}
