using UI;

/// <summary>Takes what the player throws away.</summary>
public class GarbageBinIntObject : StationaryInteractiveObject
{
    private static GarbageBinIntObject? s_instance;

    static GarbageBinIntObject() => Engine.Statics.OnReset(() => s_instance = null);

    public static GarbageBinIntObject? Instance => s_instance;

    public bool MouseOver => IsUnderPointer;

    public override void TouchStart(GameInputControl handler)
    {
        if (SelectedThing is { } thing and not ClothingTabItem)
            thing.ThrowAway();
        handler.SkipThisObject();
    }

    protected override void OnStart() => s_instance = this;
}
