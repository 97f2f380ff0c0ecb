namespace CheatsMenu.Attributes;

/// <summary>Lists a static property, or a static function with at most one parameter, in the developers' console.</summary>
/// <param name="name">The row's label; null means the member's own name.</param>
/// <param name="group">The header it goes under; null means the class that declares it.</param>
/// <param name="placeHolder">Hint inside the input of a function's argument; null means the parameter's name.</param>
/// <param name="sortWeight">Rows with a lower weight come first in their group.</param>
/// <param name="hasUpdate">Whether a property's row refreshes its value every frame.</param>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
public sealed class CheatAttribute(
    string? name = null, string? group = null, string? placeHolder = null, int sortWeight = 0, bool hasUpdate = false) : Attribute
{
    public string? Name { get; } = name;

    public string? Group { get; } = group;

    public string? PlaceHolder { get; } = placeHolder;

    public int SortWeight { get; } = sortWeight;

    public bool HasUpdate { get; } = hasUpdate;
}
