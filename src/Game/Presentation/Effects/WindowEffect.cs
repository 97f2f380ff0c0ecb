using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>Plays an effect above the windows. Those of <see cref="EffectsController"/> lie in the world, beneath the interface.</summary>
public sealed class WindowEffect : Component
{
    private Image _image = null!;
    private Component _place = null!;
    private EffectFilm _film;
    private float _elapsed;

    /// <param name="key">The effect's name.</param>
    /// <param name="place">The widget on whose centre it plays. The effect ends when the widget disappears.</param>
    /// <param name="delay">Seconds until it starts.</param>
    /// <param name="scale">1 is the size of the drawing at 1280 x 720.</param>
    public static WindowEffect? Spawn(string key, Component place, float delay = 0, float scale = 2)
    {
        if (EffectCatalog.FindFilm(key) is not { } film)
        {
            Log.Error($"couldn't find key to spawn effect {key}");
            return null;
        }

        Image image = Kit.Picture().Named(key).Scaled(scale);
        EffectLayer.Get(isOverInterface: true).With(image);
        var effect = new WindowEffect { _image = image, _place = place, _film = film, _elapsed = -delay };
        image.Owner.Add(effect);
        return effect;
    }

    protected override void OnFrame()
    {
        _elapsed += Clock.Delta;
        int frame = (int)MathF.Floor(_elapsed * _film.FramesPerSecond);
        if (frame >= _film.Frames.Length || _place == null || !_place.Owner.ActiveInHierarchy)
            Destroy(Owner);
        else if (frame >= 0)
            Show(_film.Frames[frame]);
    }

    private void Show(Sprite sprite)
    {
        Vector2 centre = EffectLayer.PlaceOf(_place.Owner);
        _image.Sprite = sprite;
        _image.Pin(0.5f, 0.5f, centre.X, centre.Y, sprite.Full.Width, sprite.Full.Height);
        _image.Rect().Pivot = -sprite.Info.FullMin / sprite.Info.FullSize;
    }
}
