using Engine;

namespace Screens;

/// <summary>The turning part of the wheel. Rotations are measured in slices: eight make a turn.</summary>
public sealed class PieceHolder : Component
{
    public const int SliceCount = 8;
    public const float SliceDegrees = 360f / SliceCount;
    private const float SlicesPerSecond = 10, Wobble = 0.07f, Braking = 2.5f, PointerTilt = 8;

    private readonly RoulettePiece[] _pieces = new RoulettePiece[SliceCount];
    private Component m_ticker = null!;
    private bool m_bAnimating;
    private float m_currentAnimationTime, m_currentSource, m_currentDestination;
    private int m_currentSlice;

    /// <summary>Raised with the piece on which the wheel stopped.</summary>
    public event Action<RoulettePiece>? OnSpinDone;

    /// <param name="pointer">It is knocked aside by each piece that passes.</param>
    public static PieceHolder Create(Component pointer)
    {
        PieceHolder wheel = Kit.Make<PieceHolder>("Wheel");
        wheel.m_ticker = pointer;
        for (int i = 0; i < SliceCount; i++)
            wheel.With(wheel._pieces[i] = RoulettePiece.Create().Rotated(-i * SliceDegrees));
        return wheel;
    }

    /// <summary>The piece under the pointer.</summary>
    public static int GetIndexForRotation(float r) => Utils.Mod(SliceCount - 1 - (int)(r - 0.5f), SliceCount);

    public static int GetRotationForIndex(int index) => Utils.Mod(SliceCount - index, SliceCount);

    /// <summary>The share of the way covered: a fast start, a slow end and a small wobble.</summary>
    public static float SpinFunction(float time, float length)
    {
        float share = Utils.Pinch01(time / length, Braking);
        return share + Wobble / length * share * MathF.Sin(MathF.Tau * share * length + MathF.PI);
    }

    public RoulettePiece GetSlice(int index) => _pieces[index];

    public void SetData(Roulette roulette)
    {
        foreach ((RoulettePiece piece, RouletteRewardItem reward) in _pieces.Zip(roulette.reward))
            piece.SetData(reward);
    }

    /// <param name="overSpin">Full turns before it stops at the rotation.</param>
    public void SpinAt(int r, int overSpin)
    {
        m_currentSource = m_currentDestination % SliceCount;
        m_currentDestination = overSpin * SliceCount + r;
        m_currentAnimationTime = 0;
        m_bAnimating = true;
    }

    public void SetAt(float r)
    {
        this.Rotated(-r * SliceDegrees);
        m_ticker.Rotated(MathF.Max(0, MathF.Abs(MathF.Sin(r * MathF.PI)) * 2 - 1) * PointerTilt);

        int slice = GetIndexForRotation(r);
        if (slice == m_currentSlice)
            return;
        Kit.Sound("wheelspin");
        _pieces[m_currentSlice].IsSelected = false;
        _pieces[slice].IsSelected = true;
        m_currentSlice = slice;
    }

    protected override void OnFrame()
    {
        if (!m_bAnimating)
            return;

        float length = m_currentDestination;
        m_currentAnimationTime = MathF.Min(length, m_currentAnimationTime + Clock.UnscaledDelta * SlicesPerSecond);
        SetAt(float.Lerp(m_currentSource, m_currentDestination, Math.Clamp(SpinFunction(m_currentAnimationTime, length), 0, 1)));
        if (m_currentAnimationTime < length)
            return;

        m_bAnimating = false;
        OnSpinDone?.Invoke(GetSlice(m_currentSlice));
    }
}
