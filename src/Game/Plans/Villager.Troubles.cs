public partial class Villager
{
    /// <summary>What was broken works again, so nobody needs to be upset about it any more.</summary>
    public void HandleMalfunctionOff(string propID)
    {
    }
}
