namespace Backend;

/// <summary>Which revision of the cloud scripts a call wants.</summary>
public enum RevisionOption
{
    Live = 0,
    Latest = 1,
    Specific = 2,
}
