namespace Engine.Interface;

/// <summary>Lets a canvas receive pointer input. When it is disabled, touches pass through.</summary>
public sealed class TouchTarget : Component;
