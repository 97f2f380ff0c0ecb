using Engine;

/// <summary>One of the controller's players.</summary>
public sealed partial class SoundSource : Component;
