using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>Renders a prop: a single sprite, or an animation that runs while the prop is active.</summary>
public sealed class PropPicture : Component
{
    /// <summary>Index among the object's props.</summary>
    private int _place;

    public SpriteRenderer Renderer { get; private set; } = null!;

    /// <summary>Null for a prop without animation.</summary>
    public FloatingAnimControl? Film { get; private set; }

    /// <summary>The frames for the visible side.</summary>
    public Sprite[] Frames { get; private set; } = [];

    public static PropPicture Add(Prop prop, PropDesign design, int place)
    {
        PropPicture picture = prop.Owner.Add<PropPicture>();
        picture._place = place;
        var owner = new SceneObject("Picture", prop.Transform);
        picture.Renderer = owner.Add<SpriteRenderer>();
        if (design.FramesPerSecond > 0)
        {
            picture.Film = owner.Add<FloatingAnimControl>();
            picture.Film.framesPerSec = design.FramesPerSecond;
            picture.Film.looping = true;
            picture.Film.staysAtEnd = design.PlaysOnce;
            picture.Film.followObject = true;
        }

        return picture;
    }

    /// <param name="side">Null if the prop isn't visible from this side.</param>
    public void Show(PropPictures? side)
    {
        Frames = [.. (side?.Frames ?? []).Select(SpriteCache.Find).OfType<Sprite>()];
        Film?.frames = Frames;
        // Turning an easel doesn't undo the picture on it.
        Renderer.Sprite = Frames.ElementAtOrDefault(Film?.currentFrame ?? 0) ?? Frames.FirstOrDefault();
        Transform.LocalPosition = new Vector3(0, 0, ObjectLook.DepthOn(side?.LayersBehind ?? 1, _place));
    }
}
