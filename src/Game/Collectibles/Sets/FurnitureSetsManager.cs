/// <summary>Sets of furniture that bring a reward once all pieces are placed.</summary>
public partial class FurnitureSetsManager : Singleton<FurnitureSetsManager>
{
    /// <summary>The sets that can be completed now.</summary>
    public List<UserSetProgress> GetActiveFurnitureSets() => [];

    /// <summary>The definition of a set.</summary>
    public partial class SetData
    {
        public bool FamilyTrip { get; set; }
    }

    /// <summary>The player's progress on a set.</summary>
    public partial class UserSetProgress
    {
        public SetData? SetData { get; }
    }
}
