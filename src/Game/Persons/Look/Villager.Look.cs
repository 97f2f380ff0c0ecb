using Engine.Drawing;
using Engine;
using Hearthvale.Character;
using Tessel.Extensions;

public partial class Villager
{
    /// <summary>Set by the object's template.</summary>
    public PeepAnimationController? _peepAnimationController { get => field.Ref(); set; }

    /// <summary>Set by the object's template.</summary>
    public PeepAppearanceController? _appearanceController;

    private bool _isMowing;
    private bool _isUltimateMowing;

    public override AbstractAnimationController AnimationController => _peepAnimationController!;

    public PeepAnimationController? Animator => _peepAnimationController;

    public PeepAppearanceController? AppearanceController => _appearanceController.Ref();

    public bool HasOutfit => status is { clothingSkinId: not -1 };

    public int BodySkinId => status?.bodySkinId ?? -1;

    public Sprite? HeadSprite => StaticAvatarManager.HeadOf(_characterTexture);

    public override Sprite? SelectionSprite => StaticAvatarManager.HeadOf(PictureNow);

    public override Sprite? StandingSprite => StaticAvatarManager.StandingOf(PictureNow);

    public bool IsMowing
    {
        get => _isMowing;
        set
        {
            _isMowing = value;
            if (_peepAnimationController is { } rig)
                rig.IsMowing = value;
            if (!value)
                IsUltimateMowing = false;
        }
    }

    public bool IsUltimateMowing
    {
        get => _isUltimateMowing;
        set
        {
            _isUltimateMowing = value;
            if (_peepAnimationController is { } rig)
                rig.IsUltimateMowing = value;
        }
    }

    public override SpriteRenderer[] GetSpritesForOverlay(System.Numerics.Vector3 pos) => [];

    public void RefreshCharacterTexture()
    {
        (string guid, Sprite? picture) = StaticAvatarManager.CreatePeepTexture(this, CharacterTextureGuid);
        SetCharacterTextureData(guid, picture);
    }

    /// <summary>Applies the figure's appearance. Skins that the rig doesn't have are re-rolled.</summary>
    public void UpdateAppearance()
    {
        if (status is null || AppearanceController is not { } look)
            return;
        int count = look.SkinCount;
        if (status.bodySkinId >= count)
            status.bodySkinId = VillagerManager.GetNonReservedBodySkinIds(status.gender).Random();
        if (status.headSkinId >= count)
            status.headSkinId = VillagerManager.GetNonReservedHeadSkinIds(status.gender).Random();
        look.SetSkin(BodyWorn, status.headSkinId, status.skinTone, status.gender);
    }

    /// <param name="triggerBehaviour">Whether the person turns round to look at it, unless they are busy.</param>
    public void ApplyNewOutfit(ClothingStoreItemDefinition outfit, bool triggerBehaviour)
    {
        if (status is null || AppearanceController is null)
            return;
        status.bodySkinId = outfit.customData.BodySkinId;
        UpdateAppearance();
        RefreshCharacterTexture();
        if (triggerBehaviour && this.HasTime())
            StartPlan("CheckingNewOutfit");
    }

    public void SetBodyForAdoption()
    {
        if (_peepAnimationController is not { } rig)
            return;
        rig.LookDirection = LookDirection.Southwest;
        rig.BodyDirection = BodyDirection.SouthWest;
    }
}
