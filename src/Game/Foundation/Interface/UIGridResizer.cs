using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Makes a grid that scrolls sideways as wide as its items need.</summary>
public sealed class UIGridResizer : Component
{
    public void Resize(int numItems)
    {
        GridLayout grid = Owner.Get<GridLayout>()!;
        int rows = grid.Rows > 0 ? grid.Rows : 1;
        if (rows > 1 && numItems % 2 == 1)
            numItems++;
        int columns = numItems / rows;
        float width = columns * (grid.Cell.X + grid.Spacing.X) - Screen.Width;
        Log.Info($"resize grid for {numItems} {columns} {columns * grid.Cell.X} {columns * grid.Spacing.X}");

        var rect = (RectTransform)Transform;
        rect.SizeDelta = new Vector2(width, rect.SizeDelta.Y);
        rect.Position += new Vector3(width, 0, 0);
    }
}
