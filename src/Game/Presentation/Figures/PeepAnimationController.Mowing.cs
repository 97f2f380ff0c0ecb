using Engine.Rigs;

namespace Hearthvale.Character;

/// <content>Mowing, with the push mower or the ride-on mower.</content>
public sealed partial class PeepAnimationController
{
    /// <summary>The ride-on mower is in use. Set before mowing starts; cleared when it ends.</summary>
    public bool IsUltimateMowing;

    private readonly ClipSwaps _originals = new();
    private readonly ClipSwaps _overrides = new();

    public bool IsMowing
    {
        get => Animator.GetBool(ParameterIds.IsMowing);
        set
        {
            Animator.SetBool(ParameterIds.IsMowing, value);
            HeadFollowsAnimation = value;
            if (!value)
                IsUltimateMowing = false;
            Animator.Swaps = IsUltimateMowing ? _overrides : _originals;
        }
    }

    private void FindMowers()
    {
        foreach (string facing in (string[])["NW", "SW"])
            if (Skeleton.Rig.FindClip("Lawnmower" + facing) is { } common && Skeleton.Rig.FindClip("UltimateLawnmower" + facing) is { } big)
                _overrides.Set(common, big);
    }
}
