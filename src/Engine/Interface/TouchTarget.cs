namespace Engine.Interface;

/// <summary>Lets a canvas answer the pointer. Switched off, touches pass through it.</summary>
public sealed class TouchTarget : Component;
