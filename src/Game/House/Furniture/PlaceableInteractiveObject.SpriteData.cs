using System.Numerics;
using Engine;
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

        /// <param name="collider">Gets the outlines if the piece has a back; null if it shall keep its shape.</param>
        public void Apply(SpriteRenderer renderer, Collider? collider, bool altImage)
        {
            renderer.Sprite = Sprite;
            renderer.Transform.LocalPosition = SpriteOffset;
            if (altImage)
                renderer.Transform.LocalScale = SpriteScale;
            if (!HasBackSprite || collider is not PolygonCollider shape)
                return;
            if (!altImage)
                shape.Offset = new Vector2(SpriteOffset.X, SpriteOffset.Y);
            shape.SetPaths(_physicsPaths);
        }
    }
}
