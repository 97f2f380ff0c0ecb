using Engine;
using Engine.Drawing;
using Hearthvale.Character;

namespace Screens;

/// <summary>
/// Assigns the roles of a scene: the main characters, then their family, then random strangers. Actors keep their roles in the next
/// scene.
/// </summary>
internal sealed class StageCast
{
    private const int YearsOfStrangers = 28, YearsOfChildren = 8;

    private static readonly string[] s_leads = ["person", "partner1", "partner2"], s_children = ["child", "sibling"];
    private static readonly string[] s_strangers = ["guest", "colleague", "neighbour", "builder"];

    private readonly Dictionary<string, StageLook?> _roles = [];
    private readonly Queue<StageLook> _leads = [], _adults = [], _children = [], _pets = [];
    private readonly bool _isFamily;
    private int _strangers;

    /// <summary>A cast of random strangers.</summary>
    public StageCast()
    {
    }

    /// <summary>A cast from the current household.</summary>
    /// <param name="leads">Names of the main characters.</param>
    public StageCast(VillagerManager household, params ReadOnlySpan<string> leads)
    {
        _isFamily = true;
        List<Villager> others = household.villagers.FindAll(static person => person.status is not null && !person.IsHired());
        foreach (string name in leads)
            if (others.Find(person => person.FirstName == name || person.Name == name) is { } lead && others.Remove(lead))
                _leads.Enqueue(PersonLook.Of(lead.status!));

        foreach (Villager person in others.Where(static person => person.IsHere()))
            (person.IsAdult() ? _adults : _children).Enqueue(PersonLook.Of(person.status!));
        foreach (Pet pet in household.Pets.Where(static pet => pet.IsHere()))
            if (PetBreeds.Find(pet.Type, pet.Breed) is { } breed)
                _pets.Enqueue(new PetLook(pet.GetStatus(), breed));
    }

    /// <summary>The main character's portrait, for scenes that show it instead of the person.</summary>
    public Sprite? Portrait { get; set; }

    /// <summary>The one or two persons that an event is about.</summary>
    /// <param name="isHaunted">Whether the ghost girl looks on.</param>
    public static StageCast Of(Villager person, Villager? second, bool isHaunted)
    {
        var cast = new StageCast();
        cast._roles["person1"] = PersonLook.Of(person.status!);
        cast._roles["secondPerson1"] = second.Ref()?.status is { } other ? PersonLook.Of(other) : null;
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
    /// <returns>Null if no family member fits the role.</returns>
    public StageLook? Find(string role, int number)
    {
        string key = role + number;
        if (!_roles.TryGetValue(key, out StageLook? look))
            _roles[key] = look = Choose(role);
        return look;
    }

    private StageLook? Choose(string role)
    {
        bool isLead = s_leads.Contains(role), isChild = s_children.Contains(role);
        if (isLead && _leads.TryDequeue(out StageLook? lead))
            return lead;
        if (role is "pet" or "goose")
            return role == "pet" && _pets.TryDequeue(out StageLook? pet) ? pet : null;
        if (!_isFamily || s_strangers.Contains(role))
            return Stranger(isChild ? YearsOfChildren : YearsOfStrangers);
        Queue<StageLook> relatives = isChild || (role == "mourner" && _adults.Count == 0) ? _children : _adults;
        return relatives.TryDequeue(out StageLook? relative) ? relative : isLead ? Stranger(YearsOfStrangers) : null;
    }

    // Alternate genders, so that couples and crowds are mixed.
    private PersonLook Stranger(int years) =>
        PersonLook.Stranger(_strangers++ % 2 == 0 ? VillagerGender.male : VillagerGender.female, years);
}
