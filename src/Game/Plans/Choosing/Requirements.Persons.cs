public static partial class Requirements
{
    private static readonly (VillagerSymptom Symptom, string Label, string LogName, Func<BehaviorRequirements, bool> IsSet)[] s_symptoms =
    [
        (VillagerSymptom.hiccup, "Hiccup", "reqSymptomHiccup", required => required.reqSymptomHiccup),
        (VillagerSymptom.throat, "Sore Throat", "reqSymptomThroat", required => required.reqSymptomThroat),
        (VillagerSymptom.stomach, "Upset Stomach", "reqSymptomStomach", required => required.reqSymptomStomach),
        (VillagerSymptom.head, "Headache", "reqSymptomHead", required => required.reqSymptomHead),
        (VillagerSymptom.lung, "Cough", "reqSymptomLung", required => required.reqSymptomLung),
        (VillagerSymptom.skin, "Skin Rash", "reqSymptomSkin", required => required.reqSymptomSkin),
        (VillagerSymptom.nose, "Runny Nose", "reqSymptomNose", required => required.reqSymptomNose),
    ];

    private static IEnumerable<Requirement> Body()
    {
        yield return Flag("Requires Not Sick: ", "reqNotSick", required => required.reqNotSick, person => !person.IsSick());
        yield return Flag("Requires Sick: ", "reqSick", required => required.reqSick, person => person.IsSick());
        yield return Personal("Requires Infection: ", "reqInfection", required => required.reqInfection,
            person => person.status?.disease is { } disease && (disease.hasInfection || disease.hasSevereInfection)) with
        {
            Logged = _ => "False False",
        };
        yield return Personal("Requires Severe Infection: ", "reqSevereInfection", required => required.reqSevereInfection,
            person => person.status?.disease is { hasSevereInfection: true });
        foreach ((VillagerSymptom symptom, string label, string logName, Func<BehaviorRequirements, bool> isSet) in s_symptoms)
            yield return Personal($"Requires {label}: ", logName, isSet, person => person.HasSymptoms(symptom));
    }

    private static IEnumerable<Requirement> Household()
    {
        yield return PersonalName("Requires Career Type ", "CareerTypeReq", required => Career(required.CareerTypeReq), HasCareerType) with
        {
            Found = CareerOf,
        };
        yield return PersonalName("Requires Not Career Type ", "NotCareerTypeReq", required => Career(required.NotCareerTypeReq),
            (person, career) => !HasCareerType(person, career)) with
        {
            Found = CareerOf,
        };
        yield return Flag("Requires Children Present: ", "childrenPresentReq", required => required.childrenPresentReq,
            _ => VillagerManager.Instance.AreChildrenPresent(includeNursingChildren: false));
        yield return Personal("Requires Someone Caring For Baby: ", "preggerPresentReq", required => required.preggerPresentReq,
            _ => VillagerManager.Instance.PeepCaringForBaby() != null);
        // On trips, or close to death, whoever expects a baby doesn't hold it.
        yield return Personal("Requires Me Caring For Baby: ", "reqNursing", required => required.reqNursing,
            person => person.IsCaringForBaby()) with
        {
            Logged = person => person is Villager villager ? $"{villager.IsPregnant()} {villager.CareGiver}" : "",
        };
        yield return Personal(
            "Requires Me Not Caring For Baby: ",
            "reqNotNursing",
            required => required.reqNotNursing,
            person => !IsNursing(person)) with
        {
            Logged = person => person is Villager villager ? $"{!villager.IsPregnant()} {!villager.CareGiver}" : "",
        };
    }

    private static IEnumerable<Requirement> Traits()
    {
        yield return PersonalName("Requires Gender  ", "", required => required.reqGender, (person, gender) => person.IsSameGender(gender));
        yield return PersonalName(
            "Requires Relationship  ",
            "",
            required => required.reqRelationship,
            (_, type) => Villager.CheckCoupleType(type));
        yield return PersonalName("Requires Like  ", "", required => required.requiredLikes, (person, likes) => person.Likes(likes));
        yield return PersonalName(
            "Requires Dislike  ",
            "",
            required => required.requiredDislikes,
            (person, likes) => person.CheckDislikesAgainstList(likes));
        yield return PersonalName("Exculdes Like  ", "", required => required.excludedLikes, (person, likes) => !person.Likes(likes));
        yield return PersonalName(
            "Excludes Dislike  ",
            "",
            required => required.excludedDislikes,
            (person, likes) => !person.CheckDislikesAgainstList(likes));
        yield return PersonalName("Career Id  ", "", required => required.careerId, (person, careers) => person.HasCareer(careers));
        yield return PersonalName("Not Career Id  ", "", required => required.notCareerId, (person, careers) => !person.HasCareer(careers));
    }

    /// <summary>Skipped for pets, so that they can share a plan with persons.</summary>
    private static Requirement Personal(string label, string logName, Func<BehaviorRequirements, bool> isSet, Func<Villager, bool> holds) =>
        Flag(label, logName, isSet, person => person is not Villager villager || holds(villager)) with { IsPersonal = true };

    private static Requirement PersonalName(
        string label,
        string logName,
        Func<BehaviorRequirements, string> name,
        Func<Villager, string, bool> holds) =>
        Named(label, logName, name, (person, text) => person is not Villager villager || holds(villager, text)) with { IsPersonal = true };

    private static bool IsNursing(Villager person) => person.IsPregnant() || person.IsCaringForBaby();

    /// <summary>"None" means that no particular career is required.</summary>
    private static string Career(string name) => name == "None" ? "" : name;

    private static string CareerOf(AbstractVillager person) =>
        EnumConvert.ToStringName((person as Villager)?.CareerType ?? CareerType.none);

    private static bool HasCareerType(Villager person, string career) =>
        career.Equals(CareerOf(person), StringComparison.OrdinalIgnoreCase);
}
