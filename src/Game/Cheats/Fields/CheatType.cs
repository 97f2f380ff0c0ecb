namespace CheatsMenu.Fields;

/// <summary>The kind of member that a row represents.</summary>
[Flags]
public enum CheatType { None = 0, Method = 1, Property = 2, All = 3 }
