using System.Globalization;
using Engine;
using Engine.Drawing;
using TinyDictionary;

/// <summary>Lets an animation bring single sprites of a figure to the front, by text.</summary>
public sealed class AnimatorSortOrder : Component
{
    private readonly StringSpriteRenderer spriteRenderers = new();

    /// <param name="value">Parts of "path:order" with ";" between them. The first one that can't be used ends the list.</param>
    public void ChangeLayer(string value)
    {
        foreach (string part in value.Split(';'))
        {
            if (part.Split(':') is not [var path, var order] || !spriteRenderers.ContainsKey(path))
                return;
            spriteRenderers[path]!.SortingOrder = int.TryParse(order, CultureInfo.InvariantCulture, out int number) ? number : 0;
        }
    }

    protected override void OnEnabled()
    {
        spriteRenderers.Clear();
        foreach (SpriteRenderer renderer in Owner.GetAllInChildren<SpriteRenderer>())
        {
            string path = Utils.GetHierachy(renderer.Transform, Transform);
            if (!spriteRenderers.ContainsKey(path))
                spriteRenderers.Add(path, renderer);
        }
    }
}
