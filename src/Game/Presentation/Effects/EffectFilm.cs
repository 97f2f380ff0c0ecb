using Engine.Drawing;

/// <summary>The frames of an effect, in the order in which they are shown.</summary>
public readonly record struct EffectFilm(Sprite[] Frames, float FramesPerSecond);
