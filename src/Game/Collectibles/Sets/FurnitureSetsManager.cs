/// <summary>Sets of furniture that bring a reward once all pieces stand.</summary>
public partial class FurnitureSetsManager : Singleton<FurnitureSetsManager>
{
    /// <summary>The sets that can be completed now.</summary>
    public List<UserSetProgress> GetActiveFurnitureSets() => [];

    /// <summary>A set as its definition has it.</summary>
    public partial class SetData
    {
        public bool FamilyTrip { get; set; }
    }

    /// <summary>How far the player is with a set.</summary>
    public partial class UserSetProgress
    {
        public SetData? SetData { get; }
    }
}
