/// <summary>Converts between game enums and strings.</summary>
public static class EnumConvert
{
    public static string ToStringName(VillagerLikes e) => NameOf(e);

    public static string ToStringName(CareerType e) => NameOf(e);

    public static string ToStringName(VillagerGender e) => NameOf(e);

    /// <summary>Parses a state name, ignoring case and spaces.</summary>
    public static WorldState ToWorldState(string text) =>
        Enum.Parse<WorldState>(text.Replace(" ", "", StringComparison.Ordinal), ignoreCase: true);

    private static string NameOf<T>(T value) where T : struct, Enum =>
        Enum.IsDefined(value) ? StringTools.PrettifyName($"{value}") : "unknown";
}
