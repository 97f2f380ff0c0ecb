/// <summary>The way to the career tuning. The save holds it as an empty object.</summary>
public partial class VillagerCareerData;
