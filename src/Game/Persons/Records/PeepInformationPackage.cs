using Newtonsoft.Json;

/// <summary>A snapshot of a person for analytics.</summary>
public sealed class PeepInformationPackage(VillagerSave status)
{
    public int Id { get; } = status.id;

    public bool LeftHome { get; } = status.leftHome;

    /// <summary>In age slices.</summary>
    public int Age { get; } = status.age;

    public VillagerGender VillagerGender { get; } = status.gender;

    public int Health { get; } = status.health;

    public int Energy { get; } = status.energy;

    public int Happiness { get; } = status.happiness;

    public int Dirtiness { get; } = status.dirtiness;

    public int Poo { get; } = status.poo;

    public int Fertility { get; } = status.fertility;

    public int ProcreationDesire { get; } = status.procreationDesire;

    public VillagerSkills VillagerSkills { get; } = status.career;

    public IReadOnlyList<VillagerLikes> VillagerLikes { get; } = [.. status.likes];

    public IReadOnlyList<VillagerLikes> VillagerDislikes { get; } = [.. status.dislikes];

    public VillagerCondition VillagerCondition { get; } = status.condition;

    public int Hunger { get; } = status.hunger;

    public bool HasInfection { get; } = status.disease.hasInfection;

    public bool HasSevereInfection { get; } = status.disease.hasSevereInfection;

    public string ToJson() => JsonConvert.SerializeObject(this);
}
