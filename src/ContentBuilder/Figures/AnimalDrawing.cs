using System.Globalization;
using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using Engine.Rigs;

namespace ContentBuilder.Figures;

/// <summary>
/// A drawing that holds a whole figure: each group is a slot with its bone, in drawing order, and a hidden group
/// "bones" marks the joints.
/// </summary>
internal sealed class AnimalDrawing(Drawing drawing)
{
    public Drawing Drawing { get; } = drawing;

    /// <summary>In drawing order, bottom first.</summary>
    public IReadOnlyList<SvgElement> Slots { get; } =
        [.. drawing.Root.Children.Where(shape => shape["data-bone"] is not null && shape.Tag == "g")];

    /// <summary>Parents come before their children.</summary>
    public IReadOnlyList<(string Name, string Parent, Vector2 Pivot)> Bones()
    {
        var left = Drawing.Group("bones").Children
            .Select(joint =>
                (Name: joint["data-bone"]!,
                    Parent: joint["data-parent"] ?? "",
                    Pivot: ClipReader.ToWorld(Number(joint, "cx"), Number(joint, "cy"))))
            .ToList();
        var sorted = new List<(string Name, string Parent, Vector2 Pivot)>();
        while (left.Count > 0)
        {
            int next = left.FindIndex(bone => bone.Parent.Length == 0 || sorted.Exists(known => known.Name == bone.Parent));
            if (next < 0)
                throw new ContentException(
                    Drawing.File,
                    "group \"bones\"",
                    $"\"{left[0].Name}\" hangs on \"{left[0].Parent}\", which is no bone");
            sorted.Add(left[next]);
            left.RemoveAt(next);
        }

        return sorted;
    }

    /// <summary>The slot whose sprite this one replaces, such as "Eyes" for "Eyes_asleep"; null if it is a slot of its own.</summary>
    public static string? FaceOf(SvgElement slot) =>
        slot["data-replaces"] is "Eyes" or "Mouth" && slot.Id.Contains('_', StringComparison.Ordinal) ? slot["data-replaces"] : null;

    public static Side SideOf(string view) => view == "back" ? Side.Back : Side.Front;

    private static float Number(SvgElement shape, string attribute) => float.Parse(shape[attribute]!, CultureInfo.InvariantCulture);
}
