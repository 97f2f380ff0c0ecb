using System.Runtime.Serialization;

/// <summary>A person's illnesses and symptoms.</summary>
public partial class VillagerDisease
{
    private const int Symptoms = (int)VillagerSymptom.maxSymptoms;

    private static readonly string[] s_names = ["Hiccup", "Throat", "Stomach", "Head", "Lung", "Skin", "Nose"];

    public bool[] symptoms = new bool[Symptoms];

    /// <summary>Game time at which each symptom ends.</summary>
    public DateTime[] symptomsTimer = new DateTime[Symptoms];
    public bool hasInfection;
    public bool hasSevereInfection;

    /// <summary>Without even a hiccup.</summary>
    public bool IsWell() => !hasInfection && !hasSevereInfection && GetSymptomsCount() == 0;

    public bool SymptomActive(VillagerSymptom symptom) => symptoms[(int)symptom];

    public DateTime GetSymptomTimer(VillagerSymptom symptom) => symptomsTimer[(int)symptom];

    public int GetSymptomsCount() => symptoms.Count(isActive => isActive);

    /// <summary>Begins a symptom, which ends by itself after some hours.</summary>
    /// <param name="begin">In game time; null for the present.</param>
    public void SetSymptom(VillagerSymptom symptom, DateTime? begin = null)
    {
        SimLoopInfo.LoopDiseaseData tuning = SimLoopInfo.GetSimLoopDiseaseData();
        int hours = tuning.symptomTimes.ElementAtOrDefault((int)symptom) + RandomController.GetInt(tuning.symptomTimeRandomHours, 0);
        symptoms[(int)symptom] = true;
        symptomsTimer[(int)symptom] = (begin ?? GameSystem.GetGameDateTime()).AddHours(hours);
    }

    public void ClearSymptoms(VillagerSymptom symptom)
    {
        // Curing a hiccup before it ends by itself counts toward a goal.
        if (symptom == VillagerSymptom.hiccup && SymptomActive(symptom) && GetSymptomTimer(symptom) > GameSystem.GetGameDateTime()
            && !AchievementManager.IsAchievementComplete("Hic"))
            AchievementManager.UpdateAchievement("Hic", 1);
        symptoms[(int)symptom] = false;
        symptomsTimer[(int)symptom] = default;
    }

    public static int GetSymptomFromString(string id) => Array.IndexOf(s_names, id);

    internal static string NameOf(VillagerSymptom symptom) => s_names[(int)symptom];

    // Older saves have fewer symptoms, and damaged ones lack some.
    [OnDeserialized]
    private void FillUp(StreamingContext context)
    {
        Array.Resize(ref symptoms, Symptoms);
        Array.Resize(ref symptomsTimer, Symptoms);
    }

    public void Set(VillagerDisease other)
    {
        symptoms = [.. other.symptoms];
        symptomsTimer = [.. other.symptomsTimer];
        hasInfection = other.hasInfection;
        hasSevereInfection = other.hasSevereInfection;
    }
}
