/// <summary>What a furnishing brings to the household: likes, dislikes and behaviours with weights.</summary>
public class LuxuryDetails
{
    public List<string>? Likes;
    public List<string>? Dislikes;
    public List<UniqueBehaviours>? GenericBehaviours;

    public virtual LuxuryDetails Create() => new();

    public virtual void Set(LuxuryDetails? other)
    {
        if (other is null)
            return;

        Likes = other.Likes;
        Dislikes = other.Dislikes;
        GenericBehaviours = other.GenericBehaviours;
    }

    public LuxuryDetails Clone()
    {
        LuxuryDetails copy = Create();
        copy.Set(this);
        return copy;
    }
}
