using Engine;

/// <summary>Lets touches pass to what lies behind the object.</summary>
public sealed class InputSystemIgnored : Component
{
    public void TouchStart(GameInputControl handler) => handler.SkipThisObject();
}
