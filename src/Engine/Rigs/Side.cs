namespace Engine.Rigs;

/// <summary>From which side a figure is seen. The other two facings are mirror images.</summary>
public enum Side : byte
{
    Front,
    Back,
}
