using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>What is seen of a state: a picture, or a film that runs as long as the state lasts.</summary>
public sealed class PropPicture : Component
{
    private SpriteRenderer _still = null!;
    private FloatingAnimControl? _film;

    /// <summary>Place among the states of the thing.</summary>
    private int _place;

    /// <param name="prop">The state. Its films start when it is switched on.</param>
    public static PropPicture Add(Prop prop, PropDesign design, int place)
    {
        var picture = prop.Owner.Add<PropPicture>();
        picture._place = place;
        if (design.FramesPerSecond <= 0)
        {
            picture._still = prop.Owner.Add<SpriteRenderer>();
            return picture;
        }

        var film = new SceneObject("Film", prop.Transform);
        picture._still = film.Add<SpriteRenderer>();
        picture._film = film.Add<FloatingAnimControl>();
        (picture._film.framesPerSec, picture._film.looping, picture._film.followObject) = (design.FramesPerSecond, true, true);
        prop.anim.Add(picture._film);
        prop.animOdds.Add(100);
        prop.animRandomOffest.Add(Vector2.Zero);
        return picture;
    }

    /// <param name="side">None where the state can't be seen.</param>
    public void Show(PropPictures? side)
    {
        Sprite[] frames = [.. (side?.Frames ?? []).Select(SpriteShelf.Find).OfType<Sprite>()];
        _film?.frames = frames;
        _still.Sprite = frames.FirstOrDefault();
        Transform.LocalPosition = new Vector3(0, 0, ObjectLook.DepthOn(side?.LayersBehind ?? 1, _place));
    }
}
