using System.Numerics;
using Engine;

// While a prop is active, its short animations play at random.
public partial class Prop
{
    private const int Always = 100;

    /// <summary>Out of 1,000: copies spawn far less often than a normal animation starts.</summary>
    private const int CopyOdds = 49;

    private static readonly RandomSource s_places = new("props");

    public List<FloatingAnimControl> anim = [];

    /// <summary>For each animation, the percentage of frames in which it begins.</summary>
    public List<int> animOdds = [];

    /// <summary>For each film, how far from its position it may begin.</summary>
    public List<Vector2> animRandomOffest = [];

    public List<Vector3> animLoc = [];
    public List<bool> animHasPlayed = [];

    /// <summary>The percentage of frames in which any animation may start; 0, as for all shipped props, for no limit.</summary>
    public int overAllAnimOdds;

    /// <summary>Whether to spawn any number of animation copies instead of playing the prop's own. No shipped prop does.</summary>
    public bool spawnMultipleAnims;

    public List<BaseEffect> spawnedAnims = [];

    /// <summary>Takes the sprites from content. Animations start when the prop is activated.</summary>
    internal virtual void TakePicture(PropPicture picture)
    {
        if (picture.Film is not { } film)
            return;
        anim.Add(film);
        animOdds.Add(Always);
        animRandomOffest.Add(Vector2.Zero);
    }

    private void CompleteAnims()
    {
        animHasPlayed.Clear();
        if (animOdds.Count < anim.Count || animRandomOffest.Count < anim.Count)
            Log.Error($"{id} prop anims not set up properly");
        while (animOdds.Count < anim.Count)
            animOdds.Add(Always);
        while (animRandomOffest.Count < anim.Count)
            animRandomOffest.Add(Vector2.Zero);
        ForgetPlayed();
    }

    private void ForgetPlayed()
    {
        animHasPlayed.Clear();
        animHasPlayed.AddRange(anim.Select(_ => false));
    }

    private void RememberPlaces() => animLoc = [.. anim.Select(film => film.Ref()?.Transform.Position ?? Transform.Position)];

    private void PlayAnims()
    {
        if (anim.Count == 0 || (overAllAnimOdds != 0 && !RandomController.Chance(overAllAnimOdds)))
            return;
        for (int i = 0; i < anim.Count; i++)
            if (spawnMultipleAnims)
                MaybeCopy(i);
            else if (anim[i] != null && !anim[i].GetActive() && RandomController.Chance(animOdds[i]) && !animHasPlayed[i])
            {
                animHasPlayed[i] = true;
                anim[i].Play(animLoc[i], RandomOffset(i));
            }
    }

    private void MaybeCopy(int i)
    {
        if (RandomController.Chance(animOdds[i]) && RandomController.GetInt(1000, 0) <= CopyOdds
            && EffectsController.Spawn(anim[i].id, animLoc[i] + RandomOffset(i)) is { } copy)
            spawnedAnims.Add(copy);
    }

    private Vector3 RandomOffset(int i)
    {
        if (animRandomOffest[i] == Vector2.Zero)
            return Vector3.Zero;
        (float sin, float cos) = MathF.SinCos((float)s_places.NextDouble() * MathF.Tau);
        return new Vector3(new Vector2(cos, sin) * MathF.Sqrt((float)s_places.NextDouble()) * animRandomOffest[i], 0);
    }
}
