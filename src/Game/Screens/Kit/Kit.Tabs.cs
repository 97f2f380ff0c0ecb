using System.Numerics;

public static partial class Kit
{
    /// <summary>Tabs along the top edge of a sheet. Place the row so that it ends where the sheet begins.</summary>
    public static TabRow Tabs(Action<int>? changed = null, float width = 118, float height = 66)
    {
        TabRow row = Make<TabRow>("Tabs");
        row.Changed = changed;
        row.TabSize = new Vector2(width, height);
        return row;
    }

    /// <summary>Tabs at the left edge of a sheet, with room for a note or a progress.</summary>
    public static TabRow SideTabs(Action<int>? changed = null, float width = 200, float height = 60)
    {
        TabRow row = Tabs(changed, width, height);
        row.IsVertical = true;
        row.Spacing = 8;
        return row;
    }
}
