using System.Numerics;
using Engine;

// While a prop is on, its short films play now and then.
public partial class Prop
{
    private const int Always = 100;

    /// <summary>Drawn in a thousand: copies come far more seldom than a film begins.</summary>
    private const int CopyOdds = 49;

    private static readonly RandomSource s_places = new("props");

    public List<FloatingAnimControl> anim = [];

    /// <summary>For each film, the percentage of frames in which it begins.</summary>
    public List<int> animOdds = [];

    /// <summary>For each film, how far from its place it may begin.</summary>
    public List<Vector2> animRandomOffest = [];

    public List<Vector3> animLoc = [];
    public List<bool> animHasPlayed = [];

    /// <summary>0, or the percentage of frames in which films may begin at all.</summary>
    public int overAllAnimOdds;

    /// <summary>Copies of the films play, any number at a time, instead of the prop's own.</summary>
    public bool spawnMultipleAnims;

    public List<BaseEffect> spawnedAnims = [];

    /// <summary>Takes what the content has for it. Films start when the prop is switched on.</summary>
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
