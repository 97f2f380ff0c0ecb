using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>
/// A store item's card. The hovered card is raised if it is for sale, and a locked one is pale. Whoever makes it fills its button.
/// </summary>
public sealed class StoreCard : Component, IPointerEnter, IPointerExit
{
    private const float StepSeconds = 0.14f;

    private float _forward;
    private bool _isHovered, _isForSale, _isLocked;

    internal Panel Sheet = null!, Window = null!, Sale = null!, LockMark = null!;
    internal Rays Rays = null!;
    internal Image Image = null!, LockIcon = null!;
    internal Label NameText = null!, NoteText = null!, SaleText = null!;

    /// <summary>The item's rating; hidden if it doesn't apply.</summary>
    public ImageStatBar Stars { get; internal set; } = null!;

    public Button Button { get; internal set; } = null!;

    /// <summary>Whether it is raised without being hovered, as the first item that can be bought is.</summary>
    public bool IsMain { get; set; }

    /// <param name="name">The text itself, not a key.</param>
    /// <param name="note">A text key, or the text itself.</param>
    /// <param name="halfStars">If negative, the note is shown instead.</param>
    public StoreCard Show(Sprite? picture, string name, string note = "", int halfStars = -1)
    {
        Image.Sprite = picture;
        NameText.Text = name;
        NoteText.Text = Utils.Localize(note) ?? "";
        bool hasStars = halfStars >= 0;
        Stars.Owner.SetActive(hasStars);
        if (hasStars)
            Stars.SetHalfImagesFull(halfStars);
        NoteText.Owner.SetActive(!hasStars);
        return this;
    }

    /// <param name="lockIcon">Empty unless the item is locked.</param>
    public StoreCard Offer(bool isForSale, string lockIcon = "")
    {
        _isForSale = isForSale;
        _isLocked = lockIcon.Length > 0;
        if (_isLocked)
            LockIcon.Sprite = Kit.FindPicture(lockIcon);
        LockMark.Owner.SetActive(_isLocked);
        Image.Colour = Colour.White.WithAlpha(_isLocked ? 0.45f : 1);
        NameText.Colour = _isLocked ? Colour.Parse("#7A6670") : Theme.Ink;
        Window.Surface = Surfaces.Box(_isLocked ? Colour.Parse("#E4D8C6") : Colour.Parse("#F6E3C0"), 13);
        Step();
        return this;
    }

    /// <summary>A red label, such as "-50 %"; empty takes it away.</summary>
    public StoreCard OnSale(string label)
    {
        SaleText.Text = label;
        Sale.Owner.SetActive(label.Length > 0);
        return this;
    }

    public void PointerEntered(PointerEvent pointer)
    {
        _isHovered = true;
        Kit.Sound("PageTurn", 0.25f);
    }

    public void PointerLeft(PointerEvent pointer) => _isHovered = false;

    protected override void OnDisabled() => _isHovered = false;

    protected override void OnFrame()
    {
        float wanted = (_isHovered || IsMain) && _isForSale ? 1 : 0;
        if (_forward == wanted)
            return;
        float step = Clock.UnscaledDelta / StepSeconds;
        _forward += Math.Clamp(wanted - _forward, -step, step);
        Step();
    }

    private void Step()
    {
        bool isMain = _forward > 0.5f;
        Colour paper = _isLocked ? Colour.Parse("#F3E8D8") : Theme.Paper;
        Sheet.Surface = isMain ? Surfaces.Chosen(paper, 18, 5) : Surfaces.Panel(paper, 18, 5);
        Sheet.Fill(-6 * _forward, -16 * _forward, -6 * _forward, -2 * _forward);
        Rays.Colour = Colour.White.WithAlpha(0.4f * _forward);
        Button.Face().Colour = isMain ? Theme.Teal : Theme.Sand;
        // The raised card is drawn over its neighbours.
        if (isMain && Transform.Parent is { } shelf && shelf.Owner.Get<LayoutGroup>() is null)
            Transform.SetAsLastSibling();
    }
}
