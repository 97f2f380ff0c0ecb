using Engine;
using UI;

/// <summary>Takes what the player throws away.</summary>
public class GarbageBinIntObject : StationaryInteractiveObject
{
    private static readonly SceneInstance<GarbageBinIntObject> s_instance = new();

    public static GarbageBinIntObject? Instance => s_instance.Value;

    public bool MouseOver => IsUnderPointer;

    public override void Touched(GameInputControl handler)
    {
        if (SelectedThing is { } thing and not ClothingTabItem)
            thing.ThrowAway();
    }

    protected override void OnStart() => s_instance.Set(this);
}
