/// <summary>A pending adoption.</summary>
public class AdoptionQueue
{
    public VillagerSave? Save { get; set; }

    /// <summary>In age slices.</summary>
    public int adoptedAge { get; set; }

    public int CurrentGen { get; set; }

    public int ParentCount { get; set; }

    /// <summary>The children's office has said yes, and the letter waits to be read.</summary>
    public bool IsApproved { get; set; }
}
