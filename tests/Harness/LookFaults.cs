using Engine;
using Engine.Interface;
using Engine.Text;
using Screens;

namespace Harness;

/// <summary>Finds what a machine can see of a crooked window: cut texts, texts on top of each other, and things beyond an edge.</summary>
public static class LookFaults
{
    /// <summary>Pixels by which a text may reach over an edge.</summary>
    private const float Slack = 3;

    /// <param name="window">Null looks at the whole screen.</param>
    public static IEnumerable<string> Find(Component? window)
    {
        List<Label> labels = [.. Sight.Labels().Where(label => window is null || label.Transform.IsBelow(window.Transform))];
        return [.. labels.SelectMany(FaultsOf), .. Overlaps(labels), .. Strays()];
    }

    private static IEnumerable<string> FaultsOf(Label label)
    {
        if (TextFaults.Find(label.Text) is { } fault)
            yield return fault;
        if ((label.Layout.IsCut && !IsNameOnTree(label)) || label.Layout.Width > label.Rect.Rect.Width + Slack)
            yield return $"\"{label.Text}\" is cut off or too wide";
        Panel? panel = Sight.Ancestors(label.Transform).Select(part => part.Owner.Get<Panel>())
            .FirstOrDefault(panel => panel?.Surface is not null);
        // A caption may hang below its button.
        if (panel is not null && Sight.OnScreen(panel.Rect).Grow(Slack) is var ground && AreaOf(label) is var area
            && ground.Contains(area.Centre) && (area.X < ground.X || area.MaxX > ground.MaxX))
            yield return $"\"{label.Text}\" reaches out of its panel";
    }

    /// <summary>The player chose it, and a click on the face tells the rest.</summary>
    private static bool IsNameOnTree(Label label) => label.Owner.GetInParents<FamilyTreeFace>() is not null;

    private static IEnumerable<string> Overlaps(List<Label> labels)
    {
        (Label Label, Rect Area)[] texts = [.. labels.Select(label => (label, Sight.VisibleArea(label.Rect).Intersect(AreaOf(label))))];
        foreach ((int index, (Label label, Rect area)) in texts.Index())
            foreach ((Label other, Rect otherArea) in texts.Skip(index + 1))
                // A shadow has the same text.
                if (label.Text != other.Text && area.Intersect(otherArea) is { Width: > Slack, Height: > Slack })
                    yield return $"\"{label.Text}\" and \"{other.Text}\" overlap";
    }

    private static IEnumerable<string> Strays() => Sight.Widgets()
        .Where(widget => widget.Owner.Get<Selectable>() is not null && widget.Owner.GetInParents<ScrollView>() is null
            && !Holds(Sight.Window.Grow(1), Sight.OnScreen(widget)))
        .Select(widget => $"{widget.Parent?.Name}/{widget.Name} reaches out of the game's window");

    private static bool Holds(Rect outer, Rect inner) => outer.Contains(inner.Min) && outer.Contains(inner.Max);

    /// <summary>Where the letters are, in pixels, without the air between lines.</summary>
    private static Rect AreaOf(Label label)
    {
        TextLayout text = label.Layout;
        Rect room = label.Rect.Rect, seen = Sight.OnScreen(label.Rect);
        float scale = room.Width > 0 ? seen.Width / room.Width : 1;
        float width = text.Width * scale, height = text.Height * scale, air = text.Height / text.LineCount * scale * 0.2f;
        float start = label.Format.Align switch { TextAlign.Left => 0, TextAlign.Centre => 0.5f, _ => 1 };
        return new Rect(
            seen.X + (seen.Width - width) * start,
            seen.Y + (seen.Height - height) * label.VerticalAlign + air,
            width,
            height - 2 * air);
    }
}
