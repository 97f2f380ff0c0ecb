using Engine;

namespace Hearthvale.Character;

/// <summary>
/// Makes what people and pets do again and again quieter and rarer, however many of them do it: they eat, cry out, patter about.
/// The first is always heard, and after a rest it is all new.
/// </summary>
internal static class Repetition
{
    /// <summary>How many sounds of a kind can follow each other, each a little quieter than the one before.</summary>
    private const float InARow = 20;

    /// <summary>Seconds of rest for each of them; so many lie between two once all are used up.</summary>
    private const float Rest = 4;

    /// <summary>The volume that remains.</summary>
    private const float Quietest = 0.4f;

    private static readonly Dictionary<ClipSound, (float Left, double Asked)> s_kinds = [];

    static Repetition() => Statics.OnReset(s_kinds.Clear);

    /// <param name="strokes">
    /// How many of them make up the movement. If they are seen, they count as one sound, and none is left out.
    /// </param>
    /// <returns>The volume of the next sound of this kind; 0 if it is left out.</returns>
    public static float NextVolume(ClipSound kind, int strokes = 1)
    {
        float share = kind.IsStroke ? 1f / strokes : 1;
        double now = Clock.SinceStart;
        float left = s_kinds.TryGetValue(kind, out (float Left, double Asked) last)
            ? MathF.Min(InARow, last.Left + (float)(now - last.Asked) / Rest)
            : InARow;
        bool isHeard = left >= share;
        s_kinds[kind] = (isHeard ? left - share : left, now);
        return isHeard ? float.Lerp(Quietest, 1, left / InARow) : kind.IsStroke ? Quietest : 0;
    }
}
