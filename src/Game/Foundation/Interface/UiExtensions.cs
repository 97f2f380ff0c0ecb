using Engine.Interface;

namespace Tessel.Extensions;

public static class UiExtensions
{
    /// <summary>The toggle that is on, or null.</summary>
    public static Toggle? ActiveToggle(this ToggleGroup group) => group.Current;

    /// <summary>The active toggle's index among the group's children.</summary>
    public static int ActiveIndex(this ToggleGroup group)
    {
        for (int i = 0; i < group.Transform.Children.Count; i++)
            if (group.Transform.Children[i].Owner == group.ActiveToggle()?.Owner)
                return i;
        throw new InvalidOperationException($"No child of \"{group.Name}\" is on.");
    }
}
