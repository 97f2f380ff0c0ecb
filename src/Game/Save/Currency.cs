/// <summary>The codes under which the save, the backend and the catalogue know the currencies.</summary>
public static class Currency
{
    public const string Coins = "CN";
    public const string Food = "FD";
    public const string PetFood = "PF";
    public const string TravelFunds = "TF";
    public const string Gems = "GM";
    public const string Lavastone = "LS";
    public const string TechPoints = "TP";
}
