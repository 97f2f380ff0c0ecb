/// <summary>A currency as the game sees it and as the backend last reported it.</summary>
public partial class CurrencyValue;
