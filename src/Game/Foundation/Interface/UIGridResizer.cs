/*
 * Resize works out the columns from the item count and the grid's rows, then sets the rectangle's
 * width to what they need beyond the screen's width.
 */
using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Makes a grid that scrolls sideways as wide as its items need.</summary>
public sealed class UIGridResizer : Component
{
    private GridLayout? m_grid;

    public void Resize(int numItems)
    {
        m_grid ??= Owner.Get<GridLayout>()!;
        int rows = m_grid.Rows > 0 ? m_grid.Rows : 1;
        // Seven items in two rows count as eight, so that the integer division gives four columns
        // and not three.
        if (rows > 1 && numItems % 2 == 1)
            numItems++;
        int columns = numItems / rows;
        float width = columns * (m_grid.Cell.X + m_grid.Spacing.X) - Screen.Width;
        Log.Info($"resize grid for {numItems} {columns} {columns * m_grid.Cell.X} {columns * m_grid.Spacing.X}");

        var rect = (RectTransform)Transform;
        rect.SizeDelta = new Vector2(width, rect.SizeDelta.Y);
        rect.Position += new Vector3(width, 0, 0);
    }
}
