using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>The sprinklers of a lawn or a garden. They stop by themselves.</summary>
public sealed class PropWateringLawn : Prop
{
    private const int SprayOdds = 90;

    public override void Deactivate(bool playSound)
    {
        bool wasActive = isActive;
        base.Deactivate(playSound);
        foreach (FloatingAnimControl film in anim)
            film.Ref()?.Stop();
        // The house must hear of it, or the next turn of the tap would count as closing it.
        if (wasActive)
            EventManager.Game.OnPropDeactivate(id);
    }

    /// <summary>Replaces its one spray by one at each place.</summary>
    internal void SprayAt(IEnumerable<Vector2> places)
    {
        FloatingAnimControl model = anim[0];
        model.Owner.SetActive(false);
        anim = [.. places.Select(place =>
        {
            var spray = new SceneObject("Spray", Transform);
            spray.Transform.Position = new Vector3(place, 0);
            spray.Add<SpriteRenderer>();
            spray.Add(new Standing { Size = Vector2.One, IsLoose = true });
            var film = new FloatingAnimControl { frames = model.frames, framesPerSec = model.framesPerSec, looping = true };
            spray.Add(film);
            return film;
        })];
        animOdds = anim.ConvertAll(_ => SprayOdds);
        animRandomOffest = anim.ConvertAll(_ => Vector2.Zero);
        ThingSound.AddTo(this, "", "spray");
    }
}
