using Newtonsoft.Json.Converters;

namespace Heritage;

/// <summary>Writes the values of an enumeration by their names.</summary>
public sealed class ConvertString : StringEnumConverter;
