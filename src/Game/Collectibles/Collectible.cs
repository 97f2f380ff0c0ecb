/// <summary>One item of a collection.</summary>
public partial class Collectible;
