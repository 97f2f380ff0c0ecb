using System.Numerics;
using Engine.Drawing;
using Engine.Interface;

namespace UI.Store;

/// <summary>A popup about one item of a store.</summary>
public abstract class ItemPopup : StorePopup
{
    private const float FrameWidth = 6;

    private Image _picture = null!;
    private Panel _frame = null!;
    private Vector2 _space;

    /// <summary>The place of the picture, which <see cref="ShowPicture"/> fills.</summary>
    protected RectTransform Picture(float width, float height)
    {
        _space = new Vector2(width, height);
        return Kit.Group(
            _frame = Kit.Paper(Theme.White, 8, 3),
            (_picture = Kit.Picture()).Fill());
    }

    /// <summary>A room is drawn with its surroundings, so it gets a frame.</summary>
    protected void ShowPicture(IStoreItem item, Sprite? picture)
    {
        _picture.Sprite = picture;
        bool isRoom = picture is not null && RoomManager.instance?.GetRoom(item.Id, isSilent: true) is not null;
        float margin = isRoom ? 2 * FrameWidth : 0;
        _picture.Fill(margin, margin, margin, margin);
        _frame.Owner.SetActive(isRoom);
        if (!isRoom)
            return;
        Vector2 full = picture!.Full.Size, room = _space - new Vector2(2 * margin);
        Vector2 shown = full * MathF.Min(room.X / full.X, room.Y / full.Y);
        _frame.Middle(shown.X + 2 * FrameWidth, shown.Y + 2 * FrameWidth);
    }
}
