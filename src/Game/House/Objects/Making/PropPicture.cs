using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>What is seen of a state: a picture, or a film that runs as long as the state lasts.</summary>
public sealed class PropPicture : Component
{
    /// <summary>Place among the states of the thing.</summary>
    private int _place;

    public SpriteRenderer Renderer { get; private set; } = null!;

    /// <summary>None for a state without moves.</summary>
    public FloatingAnimControl? Film { get; private set; }

    /// <summary>What belongs to the side that shows.</summary>
    public Sprite[] Frames { get; private set; } = [];

    public static PropPicture Add(Prop prop, PropDesign design, int place)
    {
        var picture = prop.Owner.Add<PropPicture>();
        picture._place = place;
        var owner = new SceneObject("Picture", prop.Transform);
        picture.Renderer = owner.Add<SpriteRenderer>();
        if (design.FramesPerSecond > 0)
        {
            picture.Film = owner.Add<FloatingAnimControl>();
            (picture.Film.framesPerSec, picture.Film.looping, picture.Film.followObject) = (design.FramesPerSecond, true, true);
        }

        return picture;
    }

    /// <param name="side">None where the state can't be seen.</param>
    public void Show(PropPictures? side)
    {
        Frames = [.. (side?.Frames ?? []).Select(SpriteCache.Find).OfType<Sprite>()];
        Film?.frames = Frames;
        Renderer.Sprite = Frames.FirstOrDefault();
        Transform.LocalPosition = new Vector3(0, 0, ObjectLook.DepthOn(side?.LayersBehind ?? 1, _place));
    }
}
