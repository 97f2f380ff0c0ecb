/// <summary>What persons and pets have in common.</summary>
public abstract partial class AbstractVillager : InteractiveObject;
