/// <summary>What people are old enough for. <see cref="VillagerInfo.AgeData"/> says from which year on.</summary>
internal enum LifeStage
{
    Any,

    /// <summary>May go into the water.</summary>
    Swimmer,

    /// <summary>Goes to school, and follows the rules of a game.</summary>
    Pupil,

    /// <summary>Too big for children's toys.</summary>
    Teenager,

    /// <summary>Handles fire, food and machines.</summary>
    Adult,

    /// <summary>May have children.</summary>
    Parent,
}
