using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Shows that a list goes on, and moves it. It is hidden while everything is in view.</summary>
internal sealed class ScrollBar : Component, IDrag
{
    private const float Width = 8, Shortest = 40;

    private readonly Panel _thumb = Kit.Tray(Theme.Soft.WithAlpha(0.6f), Width / 2);

    private ScrollView _list = null!;

    public static RectTransform Create(ScrollView list)
    {
        var bar = new ScrollBar { _list = list };
        RectTransform track = Kit.Group(bar._thumb).Named("ScrollBar").Right(Width, 1);
        track.Owner.Add(bar);
        return track;
    }

    public void Dragged(PointerEvent pointer)
    {
        float way = (_list.View.Size.Y - _thumb.Rect().Size.Y) * Canvas.Root(Transform)!.Scale;
        _list.NormalisedPosition = new Vector2(0, Math.Clamp(_list.NormalisedPosition.Y + pointer.Delta.Y / way, 0, 1));
    }

    protected override void OnLateFrame()
    {
        float seen = _list.View.Size.Y, all = _list.Content?.Size.Y ?? 0;
        _thumb.Owner.SetActive(all > seen + 1);
        if (!_thumb.Owner.ActiveSelf)
            return;
        float height = MathF.Max(Shortest, seen * seen / all);
        _thumb.At(0, (1 - Math.Clamp(_list.NormalisedPosition.Y, 0, 1)) * (seen - height), Width, height);
    }
}
