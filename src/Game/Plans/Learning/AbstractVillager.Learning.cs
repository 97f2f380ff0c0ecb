using Engine;
using Newtonsoft.Json;

// How likely this character is to pick each plan. Praise and scolding change it permanently.
public abstract partial class AbstractVillager
{
    private const int LikelyDiapers = 2000;
    private const int HouseholdWithBabies = 3;

    /// <summary>A lesson goes one part of the way that is left to the bound.</summary>
    private const int PraiseParts = 20, ScoldingParts = 15;

    /// <summary>Weights by plan id.</summary>
    public Dictionary<int, int> Liklihood = [];

    /// <summary>The initial random weights of the plans for this place. Only weights that differ from these are saved.</summary>
    public Dictionary<int, int> DefaultLiklihood = [];

    private string LikelihoodKey => $"VLikely{UniqueId}";

    /// <summary>Randomizes this character's weights by up to 20% either side of each plan's default.</summary>
    public void InitAI()
    {
        Liklihood.Clear();
        DefaultLiklihood.Clear();
        foreach (VillagerPlan plan in DataStorage.IdlePlans)
        {
            if (plan.uniqueId < 0)
                continue;
            int usual = UsualLikelihood(plan), spread = RandomController.GetInt(usual / 5, 0);
            if (RandomController.Chance(50))
                spread = -spread;
            if (Liklihood.TryAdd(plan.uniqueId, usual + spread))
                DefaultLiklihood.Add(plan.uniqueId, usual + spread);
            else
                Log.Error($"plan id already exist in dict {plan.uniqueId} {plan.id}");
        }
    }

    public void LoadLikelihood()
    {
        // Characters are recreated with each scene, long after the save was loaded.
        string saved = GameSave.GetNewestStringFromSave(LikelihoodKey);
        if (saved.Length == 0)
            return;
        foreach ((int plan, int weight) in TolerantJson.Read<Dictionary<int, int>>($"What praise and scolding taught {Name}", saved) ?? [])
            Liklihood[plan] = weight;
        // Older saves hold weights far beyond the bounds. Those of other places wait until their own plans are there.
        foreach (VillagerPlan plan in DataStorage.IdlePlans)
            if (Liklihood.TryGetValue(plan.uniqueId, out int weight))
                Liklihood[plan.uniqueId] = Math.Clamp(weight, plan.requirements.minLikelihood, plan.requirements.maxLikelihood);
    }

    public void SaveLikelihood()
    {
        if (IsGuest())
            return;
        // Plans of other places have no initial weight here. What was taught there stays.
        var changed = Liklihood
            .Where(known => !DefaultLiklihood.TryGetValue(known.Key, out int usual) || usual != known.Value)
            .ToDictionary();
        if (changed.Count > 0)
            GameSave.SendStringToSave(LikelihoodKey, JsonConvert.SerializeObject(changed));
    }

    private static int UsualLikelihood(VillagerPlan plan)
    {
        if (plan.id != "BuyingDiapers" || VillagerManager.Present is not { } household)
            return plan.requirements.likelihood;
        int population = household.GetPopulation(kidsOnly: false, countLeftHome: false, includePets: false);
        return population >= HouseholdWithBabies ? (population - 2) * LikelyDiapers : plan.requirements.likelihood;
    }

    /// <summary>The plan that praise and scolding are about; null if there is none.</summary>
    private protected virtual VillagerPlan? FindTaughtPlan() => Plans.Count > 0 ? Plans[0].plan : null;

    /// <summary>Moves the likelihood of what they are doing one step toward its upper or lower bound.</summary>
    /// <returns>The size of the change, or null if this plan can't be learned.</returns>
    private int? Learn(bool isUp)
    {
        if (FindTaughtPlan() is not { uniqueId: >= 0 } plan || !Liklihood.TryGetValue(plan.uniqueId, out int weight))
            return null;
        int lowest = plan.requirements.minLikelihood, highest = plan.requirements.maxLikelihood;
        int step = Math.Max(1, isUp ? (highest - weight) / PraiseParts : (weight - lowest) / ScoldingParts);
        weight = isUp ? Math.Min(highest, weight + step) : Math.Max(lowest, weight - step);
        Liklihood[plan.uniqueId] = weight;
        Log.Info($"{(isUp ? "Praised" : "Scolded")} {plan.id} {weight} was {(isUp ? "increased" : "decreased")} by {step}");
        SaveLikelihood();
        return step;
    }
}
