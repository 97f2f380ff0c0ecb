using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Slides the HUD off screen and back, each group toward its own edge.</summary>
public sealed class HudDisplay : Component
{
    private const float Seconds = 1;

    private static readonly SceneInstance<HudDisplay> s_instance = new();

    private static HudDisplay? Instance => s_instance.Value;

    private bool m_hidden;

    /// <summary>How much of the way out it has gone, from 0 to 1.</summary>
    private float _way;

    /// <summary>Elements that slide out in the same direction.</summary>
    public sealed class Group(float x, float y)
    {
        internal readonly Vector2 Direction = new(x, y);
        internal readonly List<(RectTransform Element, Vector2 Origin)> Elements = [];

        /// <summary>How far they go.</summary>
        public float Offset { get; set; } = 160;

        /// <summary>The elements rest where they are now.</summary>
        public void Add(params ReadOnlySpan<Component> elements)
        {
            foreach (Component element in elements)
                Elements.Add((element.Rect(), element.Rect().AnchoredPosition));
        }
    }

    public Group TopLeft { get; } = new(-1, 1);

    public Group Top { get; } = new(0, 1);

    public Group TopRight { get; } = new(1, 1);

    public Group Left { get; } = new(-1, 0);

    public Group Right { get; } = new(1, 0);

    public Group BotLeft { get; } = new(-1, -1);

    public Group Bottom { get; } = new(0, -1);

    public Group BotRight { get; } = new(1, -1);

    private IEnumerable<Group> Groups => [TopLeft, Top, TopRight, Left, Right, BotLeft, Bottom, BotRight];

    public static void Hide() => Instance?.m_hidden = true;

    public static void Show() => Instance?.m_hidden = false;

    public static bool IsHidden() => Instance?.m_hidden == true;

    protected override void OnWake() => s_instance.Set(this);

    // Each frame goes on from where the last one left it, so that nothing can leave it halfway: no journey and no change of mind.
    protected override void OnFrame()
    {
        float goal = m_hidden ? 1 : 0, step = Clock.UnscaledDelta / Seconds;
        if (_way == goal)
            return;
        _way += Math.Clamp(goal - _way, -step, step);
        Place(Utils.Smooth01(_way));
    }

    private void Place(float share)
    {
        foreach (Group group in Groups)
            foreach ((RectTransform element, Vector2 origin) in group.Elements)
                if (element != null)
                    element.AnchoredPosition = origin + group.Direction * (group.Offset * share);
    }
}
