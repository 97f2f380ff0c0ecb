using Engine;

/// <summary>The careers that persons can have.</summary>
public partial class VillagerCareerObject : Component
{
    private static readonly SceneInstance<VillagerCareerObject> s_instance = new();

    private const string TableKey = "CareerObjectData";

    private static CareerCategory s_table = new();

    static VillagerCareerObject() => Statics.OnReset(() =>
    {
        s_table = new CareerCategory();
    });

    public static VillagerCareerObject? Instance => s_instance.Value;

    public static List<CareerObject> AllCareers => s_table.careerData;

    public static List<CareerObject> ActiveCareers => s_table.careerData.FindAll(career => career.available);

    public static bool Exists() => Instance != null;

    /// <summary>Reads the careers of the design data.</summary>
    public static void GameLoaded()
    {
        s_table = GameSave.TitleFlagObject(TableKey, new CareerCategory());
        foreach (CareerObject career in s_table.careerData)
        {
            string key = $"eString_{career.name}".ToUpperInvariant();
            if (Utils.Localize(key) == key)
                Log.Error("missing career loc for " + key);
        }
    }

    protected override void OnWake()
    {
        s_instance.Set(this);
        World.Keep(Owner);
    }

    protected override void OnEnabled() => EventManager.Load.GameLoaded += GameLoaded;

    protected override void OnDisabled() => EventManager.Load.GameLoaded -= GameLoaded;

    /// <summary>A career of the design data.</summary>
    public class CareerObject
    {
        public string id = "-1";
        public string name = "none";
        public VillagerType villagerType;
        public CareerType careerType;
        public CareerCurveType careerCurveType = CareerCurveType.typical;

        /// <summary>The salary of each level.</summary>
        public int[] monthDaysReset = [];

        /// <summary>Whether somebody can still take it up.</summary>
        public bool available = true;
    }

    public class CareerCategory
    {
        public List<CareerObject> careerData = [];
    }

    /// <summary>A person's own copy of a career.</summary>
    public class CareerSaveObject
    {
        public string id = "-1";
        public string name = "none";
        public VillagerType villagerType;
        public CareerType careerType;
        public CareerCurveType careerCurveType = CareerCurveType.typical;

        /// <summary>The salary of each level.</summary>
        public int[]? monthDaysReset;

        public CareerSaveObject()
        {
        }

        public CareerSaveObject(CareerObject career)
        {
            id = career.id;
            name = career.name;
            villagerType = career.villagerType;
            careerType = career.careerType;
            careerCurveType = career.careerCurveType;
            monthDaysReset = career.monthDaysReset;
        }
    }
}
