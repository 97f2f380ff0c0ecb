using Engine;
using Engine.Drawing;
using Hearthvale.Character;

namespace Screens;

/// <summary>
/// Assigns the roles of a scene. A family plays itself: a role that nobody at home fits stays empty, and strangers only play people
/// from outside. Actors keep their roles in the next scene.
/// </summary>
internal sealed class StageCast
{
    private const int YearsOfStrangers = 28, YearsOfChildren = 8;

    private readonly Dictionary<string, StageLook?> _roles = [];
    private readonly Queue<StageLook> _subject = [], _parents = [], _children = [], _away = [], _pets = [];
    private readonly bool _isFamily;
    private int _strangers;

    /// <summary>A cast of random strangers.</summary>
    public StageCast()
    {
    }

    /// <summary>A cast from the current household.</summary>
    /// <param name="subjectId">Unique id of the person that the scene is about, or -1.</param>
    /// <param name="newborns">The babies in their parents' arms.</param>
    /// <param name="mood">The face of all of them, see <see cref="Wellbeing"/>.</param>
    public StageCast(VillagerManager household, int subjectId, IReadOnlyCollection<VillagerSave> newborns, string mood)
    {
        _isFamily = true;
        if (newborns.Count > 0)
            Newborns = [.. newborns.Select(NewbornLook.Of)];

        // At a farewell, the person isn't at home any more, nor is whoever leaves on the same day.
        List<Villager> family = household.villagers.FindAll(person =>
            person.status is { } status && !person.IsHired() && !newborns.Contains(status)
            && (person.LivesHere() || person.UniqueId == subjectId));
        Villager[] parents = household.GetParentVillagers();
        foreach (Villager person in parents.Intersect(family).Union(family))
        {
            Queue<StageLook> group = person.UniqueId == subjectId ? _subject : parents.Contains(person) ? _parents : _children;
            group.Enqueue(PersonLook.Of(person.status!) with { Mood = mood });
        }

        foreach (Villager person in household.villagers.Except(family).Where(static person => person.IsAlive() && !person.IsHired()))
            _away.Enqueue(PersonLook.Of(person.status!) with { Mood = mood });

        foreach (Pet pet in household.PetsAtHome)
            if (PetBreeds.Find(pet.Type, pet.Breed) is { } breed)
                _pets.Enqueue(new PetLook(pet.GetStatus(), breed));
    }

    /// <summary>The babies that the scene's carriers hold.</summary>
    public IReadOnlyList<NewbornLook> Newborns { get; } =
        [new NewbornLook(RandomSource.Looks.Next(0, 100), RandomSource.Looks.NextSingle())];

    /// <summary>The main character's portrait, for scenes that show it instead of the person.</summary>
    public Sprite? Portrait { get; set; }

    /// <summary>Who is on stage or may still come.</summary>
    private IEnumerable<PersonLook> Others =>
        _roles.Values.Concat(_subject).Concat(_parents).Concat(_children).Concat(_away).OfType<PersonLook>();

    /// <summary>The one or two persons that an event is about.</summary>
    /// <param name="isHaunted">Whether the ghost girl looks on.</param>
    public static StageCast Of(Villager person, Villager? second, bool isHaunted)
    {
        var cast = new StageCast();
        cast._roles["person1"] = PersonLook.Of(person);
        cast._roles["secondPerson1"] = second.Ref() is { status: not null } other ? PersonLook.Of(other) : null;
        cast._roles["ghostGirl1"] = isHaunted ? new GhostGirlLook() : null;
        return cast;
    }

    /// <summary>A single person.</summary>
    public static StageCast Of(StageLook person)
    {
        var cast = new StageCast();
        cast._roles["person1"] = person;
        return cast;
    }

    /// <param name="number">The index among the scene's actors with this role.</param>
    /// <returns>Null if nobody fits the role.</returns>
    public StageLook? Find(string role, int number)
    {
        string key = role + number;
        if (!_roles.TryGetValue(key, out StageLook? look))
            _roles[key] = look = Choose(role);
        return look;
    }

    private StageLook? Choose(string role) => role switch
    {
        "pet" => Next(_pets),
        "goose" => null,
        "guest" or "colleague" or "neighbour" or "builder" => Stranger(YearsOfStrangers),
        "friend" => Next(_children) ?? Stranger(YearsOfStrangers),
        _ when !_isFamily => Stranger(role is "child" or "sibling" ? YearsOfChildren : YearsOfStrangers),
        "person" or "partner1" => Next(_subject) ?? Next(_parents) ?? Next(_children),
        "child" or "sibling" or "relative" => Next(_children),
        // The children come home for it.
        "mourner" => Next(_parents) ?? Next(_children) ?? Next(_away),
        _ => Next(_parents),
    };

    private static StageLook? Next(Queue<StageLook> group) => group.TryDequeue(out StageLook? look) ? look : null;

    // Alternate genders, so that couples and crowds are mixed.
    private PersonLook Stranger(int years) =>
        PersonLook.Stranger(_strangers++ % 2 == 0 ? VillagerGender.male : VillagerGender.female, years, Others);
}
