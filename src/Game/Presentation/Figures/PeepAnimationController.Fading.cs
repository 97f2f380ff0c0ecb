namespace Hearthvale.Character;

/// <content>Head, body and legs fade independently: under a quilt, in the bath, in water.</content>
public sealed partial class PeepAnimationController
{
    public static readonly IReadOnlyList<string> HeadSlotNames =
        ["Head_Tint", "Hair", "Hair_Headwear", "Hair_TintHair", "Eyes", "Blink_Tint"];

    public static readonly IReadOnlyList<string> LegSlotNames =
        ["Shoe_R", "Upperleg_R_Tint", "Lowerleg_R_Tint", "Foot_R_Tint", "Upperleg_L_Tint", "Lowerleg_L_Tint", "Foot_L_Tint", "Shoe_L"];

    private readonly List<int> _headSlotIds = [];
    private readonly List<int> _bodySlotIds = [];
    private readonly List<int> _legSlotIds = [];
    private readonly List<int> _looseSlotIds = [];

    /// <summary>Opacity of the whole person.</summary>
    public float Alpha
    {
        get => Skeleton.Alpha;
        set => Skeleton.Alpha = value;
    }

    public float HeadAlpha
    {
        get => AlphaOf(_headSlotIds);
        set => SetAlpha(_headSlotIds, value);
    }

    /// <summary>Everything below the head, legs included.</summary>
    public float BodyAlpha
    {
        get => AlphaOf(_bodySlotIds);
        set => SetAlpha(_bodySlotIds, value);
    }

    public float LegAlpha
    {
        get => AlphaOf(_legSlotIds);
        set => SetAlpha(_legSlotIds, value);
    }

    /// <summary>Arms and skirt.</summary>
    public float LooseAlpha
    {
        get => AlphaOf(_looseSlotIds);
        set => SetAlpha(_looseSlotIds, value);
    }

    public bool IsBareheaded { get; private set; }

    /// <summary>Takes off hats and glasses, but no headscarf.</summary>
    public void TakeOffHat(bool isOff)
    {
        if (IsBareheaded == isOff)
            return;
        IsBareheaded = isOff;
        bool isYoung = BodyScale < GrownBodyScale;
        Skeleton.Wear("bareheaded", isOff && !isYoung);
        Skeleton.Wear("young bareheaded", isOff && isYoung);
    }

    private void FindSlots()
    {
        for (int i = 0; i < Skeleton.Rig.Slots.Length; i++)
        {
            string name = Skeleton.Rig.Slots[i];
            (HeadSlotNames.Contains(name) ? _headSlotIds : _bodySlotIds).Add(i);
            if (LegSlotNames.Contains(name))
                _legSlotIds.Add(i);
            if (name == "Skirt" || name.Contains("arm_", StringComparison.Ordinal) || name.StartsWith("Hand_", StringComparison.Ordinal))
                _looseSlotIds.Add(i);
        }
    }

    private float AlphaOf(List<int> slots) => Skeleton.GetSlotAlpha(slots[0]);

    private void SetAlpha(List<int> slots, float alpha)
    {
        foreach (int slot in slots)
            Skeleton.SetSlotAlpha(slot, alpha);
    }
}
