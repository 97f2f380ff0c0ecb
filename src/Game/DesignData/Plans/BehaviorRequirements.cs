using Newtonsoft.Json;

/// <summary>When a plan may be chosen. A bound of 0 means no bound; an empty string means no requirement.</summary>
public class BehaviorRequirements
{
    public string id = "";

    // Time of day
    public bool daytime;
    public bool morning;
    public bool nighttime;
    public bool evening;
    public bool midday;
    public bool latenight;

    public bool mustBePet;
    public bool canBePet;
    public bool isDLC;

    // Weight in the choice, and the bounds between which praise and scolding move it
    public int likelihood = 1500;
    public int minLikelihood = 50;
    public int maxLikelihood = 45000;

    // Needs
    public int minHealth, maxHealth;
    public int minHappiness, maxHappiness;
    public int minHunger, maxHunger;
    public int minEnergy, maxEnergy;
    public int maxDirtiness, minDirtiness;
    public int maxPoo, minPoo;

    /// <summary>Displayed years; the maximum itself is too old.</summary>
    public int maxAgeReq, minAgeReq;
    public int maxTraining, minTraining;
    public int maxNumPets, minNumPets;

    public string CareerTypeReq = "";
    public string NotCareerTypeReq = "";

    // Beyond one of these the plan weighs three times as much
    public int healthUpperUrgentTrigger, healthLowerUrgentTrigger;
    public int energyUpperUrgentTrigger, energyLowerUrgentTrigger;
    public int hungerUpperUrgentTrigger, hungerLowerUrgentTrigger;
    public int happinessUpperUrgentTrigger, happinessLowerUrgentTrigger;
    public int dirtinessUpperUrgentTrigger, dirtinessLowerUrgentTrigger;
    public int pooUpperUrgentTrigger, pooLowerUrgentTrigger;

    public string notDoingReq = "";
    public string propActivatedReq = "";
    public string propDeactivatedReq = "";

    // Health
    public bool reqNotSick = true;
    public bool reqSick;
    public bool reqSymptomHiccup;
    public bool reqSymptomThroat;
    public bool reqSymptomStomach;
    public bool reqSymptomHead;
    public bool reqSymptomLung;
    public bool reqSymptomSkin;
    public bool reqSymptomNose;
    public bool reqInfection;
    public bool reqSevereInfection;
    public bool reqNursing;
    public bool reqNotNursing;
    public bool childrenPresentReq;
    public bool preggerPresentReq;

    public string weatherReq = "";
    public string notWeatherReq = "";

    public string positiveLikeEffect = "";
    public string negativeLikeEffect = "";

    // Rooms and things
    public string emptyRoomReq = "";
    public string renoReq = "";
    public string occupiedRoomReq = "";
    public string reqObject = "";
    public string reqUpgrade = "";
    public bool reqPermissionToUseKidbed;
    public bool reqWorkroom;
    public bool reqBed;

    /// <summary>Whether the plan can be chosen automatically; other plans are started by name.</summary>
    public bool enabled;

    public bool familytrip;
    public string ft_ids = "";
    public int tripbudget;
    public int cooldown;
    public bool canBeGuest;
    public bool mustBeGuest;
    public string reqPlan = "";
    public string reqGender = "";
    public string reqRelationship = "";
    public int minFoodReq, maxFoodReq;
    public int minPetFoodReq, maxPetFoodReq;
    public int minPopularityReq, maxPopularityReq;
    public string requiredLikes = "";
    public string requiredDislikes = "";
    public string excludedLikes = "";
    public string excludedDislikes = "";
    public string careerId = "";
    public string notCareerId = "";
    public string reqOtherVillagerDoing = "";
    public string reqPetType = "";
    public string reqPetBreed = "";

    /// <summary>The checks that apply to this plan; computed on first use.</summary>
    [JsonIgnore]
    internal Requirement[]? Checks { get; set; }

    /// <summary>Changes requirements of a plan that may have been checked already.</summary>
    public void Change(Action<BehaviorRequirements> change)
    {
        change(this);
        Checks = null;
    }
}
