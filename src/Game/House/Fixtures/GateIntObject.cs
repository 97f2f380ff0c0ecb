using UI;

/// <summary>The gate: clothes dropped here are donated, everything else is thrown away.</summary>
public sealed class GateIntObject : StationaryInteractiveObject
{
    private static GateIntObject? s_instance;

    static GateIntObject() => Engine.Statics.OnReset(() => s_instance = null);

    public static GateIntObject? Instance => s_instance;

    public bool MouseOver => IsUnderPointer;

    public override void TouchStart(GameInputControl handler)
    {
        if (SelectedThing is ClothingTabItem outfit)
            outfit.DonateItem();
        else
            SelectedThing?.ThrowAway();
        handler.SkipThisObject();
    }

    protected override void OnStart() => s_instance = this;
}
