namespace CheatsMenu.Fields;

/// <summary>What kind of member a row serves.</summary>
[Flags]
public enum CheatType { None = 0, Method = 1, Property = 2, All = 3 }
