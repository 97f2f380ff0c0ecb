using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Three letters that rise from a sleeper one after the other and fade.</summary>
public sealed class Snores : Component
{
    private const float Seconds = 4.5f;

    private readonly Label[] _letters = new Label[3];

    internal static Snores Create()
    {
        Snores snores = Kit.Make<Snores>("Snores");
        for (int i = 0; i < snores._letters.Length; i++)
            snores.With(snores._letters[i] = Kit.Text("Z", 46, align: Engine.Text.TextAlign.Centre).Outlined().Middle(60, 60));
        return snores;
    }

    protected override void OnFrame()
    {
        for (int i = 0; i < _letters.Length; i++)
        {
            float t = (float)((Clock.UnscaledNow / Seconds + i / (double)_letters.Length) % 1), size = 1 - 0.55f * t;
            RectTransform letter = _letters[i].Rect();
            letter.AnchoredPosition = new Vector2(128 * t + 10 * MathF.Sin(t * 9), 120 * t);
            letter.LocalScale = new Vector3(size, size, 1);
            float alpha = Math.Min(1, Math.Min(t * 6, (1 - t) * 2.5f));
            _letters[i].Colour = Theme.White.WithAlpha(alpha);
            _letters[i].OutlineColour = Theme.Ink.WithAlpha(alpha);
        }
    }
}
