/// <summary>The household's bank account.</summary>
public partial class Money
{
    /// <summary>The part of the coins that each payment of interest adds.</summary>
    public float interestRate;
}
