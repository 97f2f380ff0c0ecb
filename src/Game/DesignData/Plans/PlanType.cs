/// <summary>What a plan is besides its steps, for rules that concern all plans of a kind. Plan files name it after "type=".</summary>
public enum PlanType
{
    /// <summary>A shift of somebody's career, from the first step at the place of work.</summary>
    work,

    /// <summary>Fright: it shows in the face.</summary>
    alarm,

    /// <summary>Sorrow: it shows in the face.</summary>
    sorrow,

    /// <summary>Needs a computer that works, and the internet.</summary>
    computer,

    /// <summary>A meal for everybody. The player can send those with a baby to it, too.</summary>
    cooking,
}
