/// <summary>What the saves of persons and pets have in common, so that ageing and needs can treat both alike.</summary>
public interface ISaveData
{
    int Id { get; set; }

    /// <summary>Never reused within a save.</summary>
    int UniqueId { get; set; }

    string Name { get; set; }

    string? TextureGuid { get; set; }

    /// <summary>In age slices, like all ages here.</summary>
    int Age { get; set; }

    int AgesChecked { get; set; }

    float SecondsAccumulated { get; set; }

    DateTime LastTimeChecked { get; set; }

    int LastAgeProcessed { get; set; }

    DateTime LastProcessed { get; set; }

    DateTime DeathDay { get; set; }

    int Happiness { get; set; }

    int Health { get; set; }

    int Hunger { get; set; }

    int Dirtiness { get; set; }

    int Energy { get; set; }

    int HappinessTrend { get; set; }

    int Poo { get; set; }

    bool Exists { get; set; }

    bool LeavingHome { get; set; }

    bool LeftHome { get; set; }

    string? LeftHomeReason { get; set; }

    int LeftHomeAge { get; set; }

    string? CauseOfDeath { get; set; }
}
