namespace Heritage;

/// <summary>A rise in a career's fame.</summary>
public sealed record CareerChangeDetails(string Name, int oldValue, int newValue, float oldBonus, float newBonus);
