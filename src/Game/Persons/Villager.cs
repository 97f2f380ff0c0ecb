/// <summary>One person.</summary>
public partial class Villager : AbstractVillager;
