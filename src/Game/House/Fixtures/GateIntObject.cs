using Engine;
using UI;

/// <summary>The gate: clothes dropped here are donated, everything else is thrown away.</summary>
public sealed class GateIntObject : StationaryInteractiveObject
{
    private static readonly SceneInstance<GateIntObject> s_instance = new();

    public static GateIntObject? Instance => s_instance.Value;

    public bool MouseOver => IsUnderPointer;

    public override void Touched(GameInputControl handler)
    {
        if (SelectedThing is ClothingTabItem outfit)
            outfit.DonateItem();
        else
            SelectedThing?.ThrowAway();
    }

    protected override void OnStart() => s_instance.Set(this);
}
