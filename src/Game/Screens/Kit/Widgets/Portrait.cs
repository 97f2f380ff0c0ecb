using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>A round portrait, with a spinner while it is being rendered.</summary>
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
