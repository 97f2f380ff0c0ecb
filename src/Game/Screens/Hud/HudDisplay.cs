using System.Collections;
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
    private Routine? m_anim;

    /// <summary>Elements that slide out in the same direction.</summary>
    public sealed class Group(float x, float y)
    {
        internal readonly Vector2 Direction = new(x, y);
        internal readonly List<(RectTransform Element, Vector2 Origin)> Elements = [];

        /// <summary>How far they go.</summary>
        public float Offset { get; set; } = 160;

        public void Add(params ReadOnlySpan<Component> elements)
        {
            foreach (Component element in elements)
                Elements.Add((element.Rect(), default));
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

    public static void Hide()
    {
        if (Instance is { m_hidden: false } display)
            display.Slide(hide: true);
    }

    public static void Show()
    {
        if (Instance is { m_hidden: true } display)
            display.Slide(hide: false);
    }

    public static bool IsHidden() => Instance?.m_hidden == true;

    protected override void OnWake() => s_instance.Set(this);

    private void Slide(bool hide)
    {
        if (hide && m_anim is not { IsDone: false })
            foreach (Group group in Groups)
                for (int i = 0; i < group.Elements.Count; i++)
                    group.Elements[i] = (group.Elements[i].Element, group.Elements[i].Element.AnchoredPosition);
        m_hidden = hide;
        StopRoutine(m_anim);
        m_anim = StartRoutine(Sliding(hide));
    }

    private IEnumerator Sliding(bool hide)
    {
        for (double start = Clock.SinceStart; Clock.SinceStart - start < Seconds;)
        {
            float share = Math.Clamp(Utils.Smooth01((float)(Clock.SinceStart - start) / Seconds), 0, 1);
            Place(hide ? share : 1 - share);
            yield return null;
        }

        Place(hide ? 1 : 0);
    }

    private void Place(float share)
    {
        foreach (Group group in Groups)
            foreach ((RectTransform element, Vector2 origin) in group.Elements)
                if (element != null)
                    element.AnchoredPosition = origin + group.Direction * (group.Offset * share);
    }
}
