using System.Numerics;
using Engine.Drawing;

public partial class PlaceableInteractiveObject
{
    /// <summary>One side of a piece.</summary>
    public sealed class SpriteData
    {
        public Sprite? Sprite;

        /// <summary>The sprite's offset from the piece.</summary>
        public Vector3 SpriteOffset;

        /// <summary>Size of the alternative sprite.</summary>
        public Vector3 SpriteScale = Vector3.One;

        /// <summary>Whether the piece has a back.</summary>
        public bool HasBackSprite;

        /// <summary>The outlines of what can be pressed.</summary>
        public IReadOnlyList<Vector2[]> _physicsPaths => Sprite?.Outlines ?? [];

        public void Apply(SpriteRenderer renderer, bool altImage)
        {
            renderer.Sprite = Sprite;
            renderer.Transform.LocalPosition = SpriteOffset;
            if (altImage)
                renderer.Transform.LocalScale = SpriteScale;
        }
    }
}
