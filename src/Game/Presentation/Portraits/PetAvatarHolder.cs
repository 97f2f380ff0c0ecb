using Engine.Drawing;
using Hearthvale.Character;

namespace UI;

/// <summary>Shows a pet of the family tree.</summary>
public sealed class PetAvatarHolder : PeepAvatarHolder
{
    protected override Sprite? GetSprite() => StaticAvatarManager.GetPetSpriteByGuid(Guid);
}
