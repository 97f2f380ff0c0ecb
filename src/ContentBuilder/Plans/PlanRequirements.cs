extern alias Game;

using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Plans;

/// <summary>The second column of a plan: when it may be chosen, and how likely it is.</summary>
internal sealed partial class PlanRequirements
{
    private const string BadWeather = "Raining,Stormy,Snowing";

    /// <summary>
    /// Praise can raise a likelihood by this much. The plans of a person or pet add up to some 5000 by day, so even the rarest can become
    /// a favourite, and no favourite takes all of their time.
    /// </summary>
    private const int RoomForPraise = 1600;

    /// <summary>Scolding can lower a likelihood to a thirtieth.</summary>
    private const int ScoldingDivisor = 30;

    private static readonly Dictionary<string, string> s_flags = new()
    {
        ["day"] = "daytime",
        ["morning"] = "morning",
        ["midday"] = "midday",
        ["evening"] = "evening",
        ["night"] = "nighttime",
        ["late"] = "latenight",
        ["pet"] = "mustBePet",
        ["petstoo"] = "canBePet",
        ["guest"] = "canBeGuest",
        ["guestonly"] = "mustBeGuest",
        ["baby"] = "reqNursing",
        ["nobaby"] = "reqNotNursing",
        ["children"] = "childrenPresentReq",
        ["somebaby"] = "preggerPresentReq",
        ["workshop"] = "reqWorkroom",
        ["kidbed"] = "reqPermissionToUseKidbed",
        ["bed"] = "reqBed",
    };

    /// <summary>Keywords that take a name, each with the kind of name that it expects.</summary>
    private static readonly Dictionary<string, (string Field, string Kind)> s_names = new()
    {
        ["likes"] = ("positiveLikeEffect", "like"),
        ["dislikes"] = ("negativeLikeEffect", "like"),
        ["mustlike"] = ("requiredLikes", "like"),
        ["has"] = ("reqObject", ""),
        ["room"] = ("renoReq", ""),
        ["owns"] = ("reqUpgrade", "item"),
        ["nobody"] = ("notDoingReq", "plan"),
        ["somebody"] = ("reqOtherVillagerDoing", "plan"),
        ["prop"] = ("propActivatedReq", ""),
        ["noprop"] = ("propDeactivatedReq", ""),
        ["weather"] = ("weatherReq", "weather"),
        ["notweather"] = ("notWeatherReq", "weather"),
        ["job"] = ("CareerTypeReq", ""),
        ["notjob"] = ("NotCareerTypeReq", ""),
        ["gender"] = ("reqGender", ""),
        ["kind"] = ("reqPetType", ""),
    };

    private static readonly Dictionary<string, string> s_values = new()
    {
        ["health"] = "Health",
        ["happiness"] = "Happiness",
        ["hunger"] = "Hunger",
        ["energy"] = "Energy",
        ["dirt"] = "Dirtiness",
        ["poo"] = "Poo",
        ["training"] = "Training",
        ["food"] = "FoodReq",
        ["petfood"] = "PetFoodReq",
        ["pets"] = "NumPets",
        ["approval"] = "PopularityReq",
    };

    private static readonly string[] s_types = Enum.GetNames<Game::PlanType>();

    private readonly PlanRow _row;

    private PlanRequirements(PlanRow row) => _row = row;

    public JObject Requirements { get; } = [];

    /// <summary>The names that the plan refers to, with their kinds.</summary>
    public List<(string Kind, string Name)> Names { get; } = [];

    public string[] Types { get; private set; } = [];

    /// <summary>How likely people choose it on a trip, compared with the other plans; -1 if the row doesn't say.</summary>
    public int Weight { get; private set; } = -1;

    /// <summary>Whether persons choose it autonomously.</summary>
    public bool IsFree { get; private set; }

    /// <summary>It shows no thought of its own.</summary>
    public bool IsQuiet { get; private set; }

    public bool IsForPets => Requirements["mustBePet"] is not null;

    public bool AllowsPets => IsForPets || Requirements["canBePet"] is not null;

    public static PlanRequirements Read(PlanRow row, string text)
    {
        var needs = new PlanRequirements(row);
        foreach (string word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            needs.Add(word);
        return needs;
    }

    private void Add(string word)
    {
        int sign = word.IndexOf('=');
        (string name, string value) = sign < 0 ? (word, "") : (word[..sign], word[(sign + 1)..]);
        if (Bound().Match(word) is { Success: true } bound)
            AddBound(word, bound);
        else if (s_flags.TryGetValue(word, out string? flag))
            Requirements[flag] = true;
        else if (s_names.TryGetValue(name, out (string Field, string Kind) named) && value.Length > 0)
            AddName(named.Field, named.Kind, value);
        else
            AddSpecial(word, name, value);
    }

    private void AddSpecial(string word, string name, string value)
    {
        switch (name)
        {
            case "free":
                AddLikelihood(Number(word, value));
                break;
            case "praised":
                Requirements["maxLikelihood"] = Number(word, value);
                break;
            case "weight":
                IsFree = true;
                Requirements["enabled"] = true;
                Weight = Number(word, value);
                break;
            case "funds":
                Requirements["tripbudget"] = Number(word, value);
                break;
            case "age":
                AddAge(word, value);
                break;
            case "urgent"
                when Urgency().Match(value) is { Success: true } urgent && s_values.TryGetValue(urgent.Groups[1].Value, out string? need):
                Requirements[$"{need.ToLowerInvariant()}{(urgent.Groups[2].Value == ">" ? "Upper" : "Lower")}UrgentTrigger"] =
                    Number(word, urgent.Groups[3].Value);
                break;
            case "symptom":
                Requirements["reqNotSick"] = false;
                Requirements["reqSymptom" + value] = true;
                break;
            case "sick" or "ill":
                Requirements["reqNotSick"] = false;
                if (name == "ill")
                    Requirements["reqSick"] = true;
                break;
            case "gap":
                Requirements["cooldown"] = Number(word, value);
                break;
            case "type":
                Types = value.Split(',');
                if (Array.Find(Types, static type => !s_types.Contains(type)) is { } unknown)
                    throw _row.Fault($"\"{unknown}\" is no type of plan; it can be {string.Join(", ", s_types)}");
                break;
            case "outdoors":
                AddName("notWeatherReq", "weather", BadWeather);
                break;
            case "quiet":
                IsQuiet = true;
                break;
            default:
                throw _row.Fault($"nothing is called \"{word}\" here; the words are in plans/README.md");
        }
    }

    private void AddLikelihood(int likelihood)
    {
        IsFree = true;
        Requirements["enabled"] = true;
        Requirements["likelihood"] = likelihood;
        // A copy with another likelihood keeps the bounds: what people learn holds in every place.
        Requirements["minLikelihood"] ??= Math.Max(1, likelihood / ScoldingDivisor);
        Requirements["maxLikelihood"] ??= likelihood + RoomForPraise;
    }

    private void AddBound(string word, Match bound)
    {
        if (!s_values.TryGetValue(bound.Groups[1].Value, out string? value))
            throw _row.Fault($"\"{word}\" asks for a need that nobody has");
        if (bound.Groups[3].Value == "0")
            throw _row.Fault($"\"{word}\" is never asked for: 0 means no bound");
        Requirements[(bound.Groups[2].Value == ">" ? "min" : "max") + value] = Number(word, bound.Groups[3].Value);
    }

    private void AddName(string field, string kind, string value)
    {
        Requirements[field] = value;
        if (kind.Length > 0)
            Names.AddRange(value.Split(',').Where(name => kind != "plan" || !s_types.Contains(name)).Select(name => (kind, name)));
    }

    /// <summary>"5-12", both included; the game's upper bound is the first age that is too old.</summary>
    private void AddAge(string word, string value)
    {
        string[] ages = value.Split('-');
        if (ages[0].Length > 0)
            Requirements["minAgeReq"] = Number(word, ages[0]);
        if (ages.Length > 1)
            Requirements["maxAgeReq"] = Number(word, ages[1]) + 1;
    }

    private int Number(string word, string value) =>
        int.TryParse(value, CultureInfo.InvariantCulture, out int number) ? number : throw _row.Fault($"\"{word}\" needs a whole number");

    [GeneratedRegex(@"^(\w+)([<>])=(\d+)$")]
    private static partial Regex Bound();

    [GeneratedRegex(@"^(\w+)([<>])(\d+)$")]
    private static partial Regex Urgency();
}
