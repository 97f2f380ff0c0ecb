using Engine;
using Engine.Drawing;
using Engine.Interface;
using Hearthvale.Character;

namespace UI;

/// <summary>Shows a family tree member's portrait, with a spinner until it is ready.</summary>
public class PeepAvatarHolder : Component
{
    /// <summary>Set before the component wakes.</summary>
    public Image _avatarImage = null!;

    /// <summary>Set before the component wakes.</summary>
    public Graphic _loadingSpinner = null!;

    /// <summary>Opacity change per second.</summary>
    public float _fadeSpeed = 3;

    private bool _showsWholeFigure;
    private float _current;
    private float _target;

    /// <summary>The portrait's key.</summary>
    protected string? Guid { get; private set; }

    protected IDisplayableRecord? Record { get; private set; }

    /// <summary>Shows the entry in these two widgets, with the kind of holder that it needs.</summary>
    public static void Attach(Image picture, Graphic spinner, IDisplayableRecord record, bool showsWholeFigure = false)
    {
        PeepAvatarHolder holder = record is PetRecord ? new PetAvatarHolder() : new PeepAvatarHolder();
        holder._avatarImage = picture;
        holder._loadingSpinner = spinner;
        spinner.Owner.GetOrAdd<Turning>().Seconds = 1;
        holder._showsWholeFigure = showsWholeFigure;
        picture.Owner.Add(holder);
        holder.SetData(record);
    }

    public void SetData(IDisplayableRecord? record)
    {
        Record = record;
        Guid = record?.ImageGuid;
        HandleTextureChange(Guid);
    }

    public void HandleTextureChange(string? guid)
    {
        if (guid != Guid)
            return;
        _avatarImage.Sprite = Record is null ? null : GetSprite();
        _target = _avatarImage.Sprite is null ? 0 : 1;
    }

    protected virtual Sprite? GetSprite() => Record!.DisplayAge < 2
        ? StaticAvatarManager.GetBabySpriteByGuid(Guid)
        : _showsWholeFigure ? StaticAvatarManager.StandingOf(StaticAvatarManager.GetPeepTextureByGuid(Guid))
        : StaticAvatarManager.GetPeepSpriteByGuidAndAge(Guid);

    protected override void OnWake() => StaticAvatarManager.OnTextureUpdated += HandleTextureChange;

    protected override void OnRemoved() => StaticAvatarManager.OnTextureUpdated -= HandleTextureChange;

    protected override void OnFrame()
    {
        float step = _fadeSpeed * Clock.Delta;
        _current = MathF.Abs(_target - _current) <= step ? _target : _current + MathF.Sign(_target - _current) * step;
        _avatarImage.Colour = _avatarImage.Colour.WithAlpha(_current);
        _loadingSpinner.Colour = _loadingSpinner.Colour.WithAlpha(1 - _current);
    }
}
