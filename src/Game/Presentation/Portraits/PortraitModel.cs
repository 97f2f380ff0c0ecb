using Engine;
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>A figure that exists only to be captured for a portrait.</summary>
internal sealed class PortraitModel
{
    private readonly AbstractAnimationController _rig;

    private PortraitModel(SceneObject owner, AbstractAnimationController rig)
    {
        Owner = owner;
        _rig = rig;
        Capture = owner.GetInChildren<CapturePeepToTexture>()!;
        _rig.Skeleton.Blinks = false;
        LeaveGroundOut();
    }

    public SceneObject Owner { get; }

    public CapturePeepToTexture Capture { get; }

    /// <summary>Whether all its textures are loaded, so that the capture doesn't block on them.</summary>
    public bool IsReady => _rig.Skeleton.RequestSprites();

    public static PortraitModel OfPeep(Transform parent, VillagerGender gender, BodyDirection body, LookDirection look)
    {
        var owner = new SceneObject("Preview", parent);
        PeepAnimationController rig = CharacterFigures.AddPeep(owner.Transform, gender);
        rig.BodyDirection = body;
        rig.LookDirection = look;
        return new PortraitModel(owner, rig);
    }

    /// <returns>Null for an unknown breed.</returns>
    public static PortraitModel? OfPet(Transform parent, PetType type, string? breed, BodyDirection body)
    {
        if (PetBreeds.Find(type, breed) is not { } found)
            return null;
        var owner = new SceneObject("Preview", parent);
        PetsAnimationController rig = CharacterFigures.AddPet(owner.Transform, found);
        rig.BodyDirection = body;
        HoldStill(rig.Owner.Get<FigureAnimator>()!);
        return new PortraitModel(owner, rig);
    }

    /// <param name="age">In age slices.</param>
    public void Dress(int bodySkinId, int headSkinId, float skinTone, int age, VillagerGender gender)
    {
        ((PeepAnimationController)_rig).Dress(bodySkinId, headSkinId, skinTone, age, gender);
        Capture.IsHeadAtTop = true;
        LeaveGroundOut();
    }

    public void ShowMood(string mood) => _rig.Skeleton.Mood = mood;

    /// <summary>A pet's idle clip has blinks in it, and the capture may come at any moment.</summary>
    private static void HoldStill(FigureAnimator animator)
    {
        animator.Start = 0;
        animator.Settle();
        animator.Enabled = false;
    }

    private void LeaveGroundOut() => _rig.Skeleton.SetSlotAlpha(_rig.Skeleton.Rig.FindSlot("Shadow"), 0);

    /// <summary>Leaves nothing but the clothes.</summary>
    public void ShowClothesOnly()
    {
        Capture.IsHeadAtTop = false;
        ((PeepAnimationController)_rig).HeadAlpha = 0;
        _rig.Owner.Get<PeepAppearanceController>()!.SkinAlpha = 0;
    }

    public void Dress(int coatPatternId, int bodyGradientId, int coatGradientId)
    {
        PetGradientMapAssign coat = _rig.Owner.Get<PetGradientMapAssign>()!;
        coat.CoatIndex = coatPatternId;
        coat.BodyColorIndex = bodyGradientId;
        coat.CoatColorIndex = coatGradientId;
    }
}
