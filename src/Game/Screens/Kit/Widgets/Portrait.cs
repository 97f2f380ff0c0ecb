using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>A round picture of a face. A pinwheel turns while it is being drawn.</summary>
public sealed class Portrait : Component
{
    internal Image Face = null!;
    internal Image Waiting = null!;

    public Sprite? Sprite
    {
        get => Face.Sprite;
        set
        {
            Face.Sprite = value;
            Waiting.Owner.SetActive(value is null);
        }
    }
}
