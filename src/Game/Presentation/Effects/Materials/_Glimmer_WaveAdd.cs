using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>Adds a sprite's light to what is behind it, in waves.</summary>
public sealed class _Glimmer_WaveAdd() : MaterialEffect(Material.WaveAdd)
{
    private const float FullWave = 6.28f;

    public float _Alpha = 1;

    // The waves' frequency, height and phase.
    public float _OffsetX = 10, _OffsetY = 10;
    public float _DistanceX = 0.03f, _DistanceY = 0.03f;
    public float _WaveTimeX = 0.16f, _WaveTimeY = 0.12f;

    public bool AutoPlayWaveX, AutoPlayWaveY, AutoRandom;
    public float AutoPlaySpeedX = 5, AutoPlaySpeedY = 5, AutoRandomRange = 10;
    public Vector2 textureOffset, textureScale, subTextureOffset, subTextureScale, subTextureOffsetAnim;

    private Vector2 texture_OffsetTime;

    protected override void Write(Material material)
    {
        texture_OffsetTime = Scrolled(texture_OffsetTime, subTextureOffsetAnim);
        material.SetFloat("_TOffsetX", texture_OffsetTime.X);
        material.SetFloat("_TOffsetY", texture_OffsetTime.Y);
        if (!ActiveChange)
            return;
        material.SetVector("_TileAnim", Joined(subTextureOffset, subTextureScale));
        material.SetVector("_MainTex_ST", Joined(textureOffset, textureScale));
        material.SetFloat("_Alpha", 1 - _Alpha);
        material.SetFloat("_OffsetX", _OffsetX);
        material.SetFloat("_OffsetY", _OffsetY);
        material.SetFloat("_DistanceX", _DistanceX);
        material.SetFloat("_DistanceY", _DistanceY);
        material.SetFloat("_WaveTimeX", _WaveTimeX);
        material.SetFloat("_WaveTimeY", _WaveTimeY);

        float step = AutoRandom ? RandomController.GetFloat(AutoRandomRange, 1) / 5 * Clock.Delta : Clock.Delta;
        _WaveTimeX = Advanced(_WaveTimeX, AutoPlayWaveX ? step * AutoPlaySpeedX : 0);
        _WaveTimeY = Advanced(_WaveTimeY, AutoPlayWaveY ? step * AutoPlaySpeedY : 0);
    }

    private static float Advanced(float phase, float by) => phase + by > FullWave ? 0 : phase + by;
}
