/*
 * The fame effects read from the title data, or a template for them.
 */
namespace Heritage;

public sealed class FameEffectContainer
{
    public string? Name;
    public List<FameEffect> Effects = [];
}
