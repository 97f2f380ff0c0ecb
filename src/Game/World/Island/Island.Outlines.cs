/*
 * Highlights sprites and characters in two ways. Sprites get a SimpleSpriteEffects, remembered in
 * outlineHolders with the values to restore, while a villager glows through the skeleton and is
 * kept in outLineVillager. ShowOutLine may be called again and again during a drag, OnFrame makes
 * the current highlight pulse, and DisableOutLine ends both kinds.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

// Highlights the object that a character is dragged over.
public partial class Island
{
    private const float Glow = 0.25f;

    /// <summary>
    /// A sprite has an entry as long as it is highlighted; RemoveOutline needs it to undo the
    /// change.
    /// </summary>
    private readonly Dictionary<SpriteRenderer, OutlineHolder> outlineHolders = [];

    /// <summary>The highlighted person or pet.</summary>
    public AbstractVillager? outLineVillager { get => field.Ref(); private set; }

    /// <param name="effect">Makes the sprite glow.</param>
    /// <param name="created">Whether the effect was added only for this highlight.</param>
    /// <param name="saturation">To be restored, like <paramref name="lightness"/>.</param>
    public readonly record struct OutlineHolder(SimpleSpriteEffects effect, bool created, float saturation, float lightness);

    /// <summary>Highlights an object and clears any other highlight.</summary>
    public void ShowOutLine(Vector3 source, InteractiveObject obj)
    {
        if (obj is AbstractVillager somebody)
        {
            ShowOutLine(somebody);
            return;
        }

        SpriteRenderer[] pictures = obj.GetSpritesForOverlay(source);
        foreach (SpriteRenderer picture in pictures)
            GetOutline(picture);
        // The keys are copied first, because RemoveOutline takes entries out of the dictionary.
        foreach (SpriteRenderer other in outlineHolders.Keys.Except(pictures).ToList())
            RemoveOutline(other);
    }

    private void ShowOutLine(AbstractVillager obj)
    {
        // Repeated calls for the same villager must not reach DisableOutLine, which would set the
        // glow to zero each time.
        if (outLineVillager == obj)
            return;
        DisableOutLine();
        outLineVillager = obj;
    }

    public void DisableOutLine()
    {
        foreach (SpriteRenderer renderer in outlineHolders.Keys.ToList())
            RemoveOutline(renderer);
        outLineVillager?.AnimationController.Skeleton.Glow = 0;
        outLineVillager = null;
    }

    public OutlineHolder GetOutline(SpriteRenderer renderer)
    {
        // A second holder would save the highlighted values as if they were the sprite's own, and
        // RemoveOutline would then restore those.
        if (outlineHolders.TryGetValue(renderer, out OutlineHolder known))
            return known;
        SimpleSpriteEffects? own = renderer.Owner.Get<SimpleSpriteEffects>();
        OutlineHolder holder = own is null
            ? new OutlineHolder(renderer.Owner.Add<SimpleSpriteEffects>(), created: true, 0, 0)
            : new OutlineHolder(own, created: false, own.Saturation, own.Lightness);
        // This saturation lasts as long as the highlight, while OnFrame overwrites the lightness.
        holder.effect.Saturation = 0.75f;
        holder.effect.Lightness = 1.25f;
        return outlineHolders[renderer] = holder;
    }

    public void RemoveOutline(SpriteRenderer renderer)
    {
        // The entry goes even if the effect no longer exists; then there is nothing to restore.
        if (!outlineHolders.Remove(renderer, out OutlineHolder holder) || holder.effect == null)
            return;
        // An effect added for the highlight is destroyed, and one that the sprite already had gets
        // its old values back.
        if (holder.created)
            Destroy(holder.effect);
        else
        {
            holder.effect.Saturation = holder.saturation;
            holder.effect.Lightness = holder.lightness;
        }
    }

    protected override void OnFrame()
    {
        if (outlineHolders.Count == 0 && outLineVillager is null)
            return;
        // The remainder repeats the pulse every second, and taking it before the cast keeps the
        // fraction exact however large the clock grows.
        float glow = Utils.PingPongSmooth01((float)(Clock.Now % 1)) * Glow;
        // Half of them is hidden behind whoever is held over them.
        outLineVillager?.AnimationController.Skeleton.Glow = 2 * glow;
        foreach (OutlineHolder holder in outlineHolders.Values)
            if (holder.effect != null)
                holder.effect.Lightness = glow;
    }
}
