using System.Globalization;
using Engine;
using Engine.Drawing;
using TinyDictionary;

/// <summary>Lets an animation change the sort order of a figure's sprites through a string.</summary>
public sealed class AnimatorSortOrder : Component
{
    private readonly StringSpriteRenderer spriteRenderers = new();

    /// <param name="value">"path:order" entries separated by ";". Parsing stops at the first invalid one.</param>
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
