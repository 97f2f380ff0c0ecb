using Engine;

/// <summary>Lets touches pass through the object.</summary>
public sealed class InputSystemIgnored : Component
{
    public void TouchStart(GameInputControl handler) => handler.SkipThisObject();
}
