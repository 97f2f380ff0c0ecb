/*
 * Puts together a person's look from a list of skins. OnWake finds the figure, the skin tone
 * component and the head's slots; after that SetSkin can combine one skin's body with another's
 * head. Tone, opacity, greyness and tinting are passed straight to the GradientMapBlendedAssign,
 * which holds their state, so they too can be used only once this component is awake.
 */
using Engine;
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>Dresses a person: clothes from one skin, the head from another, and a skin tone.</summary>
public sealed class PeepAppearanceController : Component
{
    /// <summary>
    /// Filled once on waking, and read by each SetSkin to know which slots come from the head's
    /// skin.
    /// </summary>
    private readonly List<int> _headSlotIds = [];
    private Figure _skeleton = null!;
    private GradientMapBlendedAssign _skinToneController = null!;

    /// <summary>Set before the component wakes. Saved ids are indices into this list.</summary>
    public IReadOnlyList<Skin> Skins { get; init; } = [];

    public int SkinCount => Skins.Count;

    public float SkinTone
    {
        get => _skinToneController.SkinTone;
        set => _skinToneController.SkinTone = value;
    }

    public float SkinAlpha
    {
        get => _skinToneController.SkinAlpha;
        set => _skinToneController.SkinAlpha = value;
    }

    public float HairGreyness
    {
        get => _skinToneController.HairGreyness;
        set => _skinToneController.HairGreyness = value;
    }

    public bool UseSkinTinting
    {
        get => _skinToneController.UseSkinTinting;
        set => _skinToneController.UseSkinTinting = value;
    }

    /// <summary>Copies the source skin's attachments for a slot; the slot's other attachments are kept.</summary>
    public static void SetSlotAttachmentInSkin(Rig rig, Skin baseSkin, Skin sourceSkin, int slotIndex) =>
        baseSkin.CopySlot(rig, sourceSkin, slotIndex);

    public void SetSkin(int bodySkinIndex, int headSkinIndex, float skinTone, VillagerGender gender)
    {
        _skinToneController.SetColorTo(skinTone);
        if (bodySkinIndex >= SkinCount || headSkinIndex >= SkinCount)
            throw new ArgumentOutOfRangeException(
                nameof(bodySkinIndex),
                $"Body {bodySkinIndex} and head {headSkinIndex} must both be below {SkinCount}.");

        // Some bodies bring their own head: if 7 is in the gender's list, body 7 with head 3
        // becomes body 7 with head 7. Pass VillagerGender.none to keep the chosen head, as
        // SpineSkeletonDebugger does.
        if (gender != VillagerGender.none && VillagerManager.GetOverrideHeadIds(gender).Contains(bodySkinIndex))
            headSkinIndex = bodySkinIndex;
        // The head's slots go into a new skin, because the ones in Skins are shared with other
        // figures through FigureLibrary.
        var skin = new Skin("baseSkin", Skins[bodySkinIndex]);
        foreach (int slot in _headSlotIds)
            SetSlotAttachmentInSkin(_skeleton.Rig, skin, Skins[headSkinIndex], slot);
        _skeleton.Skin = skin;
        _skeleton.ShowSlots();
    }

    /// <summary>
    /// Needs a FigureRenderer and a GradientMapBlendedAssign on the same object;
    /// CharacterFigures.AddPeep adds both before this component.
    /// </summary>
    protected override void OnWake()
    {
        _skeleton = Owner.Get<FigureRenderer>()!.Figure;
        _skinToneController = Owner.Get<GradientMapBlendedAssign>()!;
        // A negative index means that the rig lacks the slot, and such names are left out.
        foreach (string name in PeepAnimationController.HeadSlotNames)
            if (_skeleton.Rig.FindSlot(name) is var slot and >= 0)
                _headSlotIds.Add(slot);
    }
}
