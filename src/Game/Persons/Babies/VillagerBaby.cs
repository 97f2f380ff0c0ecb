using Engine;
using Hearthvale.Character;

/// <summary>A baby in somebody's arms: it shows a child that is expected or cared for.</summary>
public class VillagerBaby : InteractiveObject
{
    private int _uniqueId = -1;

    /// <summary>Set by the object's template.</summary>
    public GradientMapBlendedAssign? _gradientMap;

    public override string ObjectType => "VillagerBaby";

    /// <summary>Whose child it is.</summary>
    public int UniqueId => _uniqueId;

    public void SetData(int uniqueId)
    {
        _uniqueId = uniqueId;
        if (VillagerManager.Instance.GetVillagerStatusByUniqueId(uniqueId) is { } status)
            SetSkinTone(status);
    }

    public void SetSkinTone(VillagerSave save)
    {
        if (_gradientMap.Ref() is { } skin)
            CharacterFigures.DressNewborn(skin, save.uniqueId, save.skinTone);
    }
}
