using Engine;
using Engine.Interface;

/// <summary>Sets a sprite that was requested before its bundle had loaded.</summary>
public sealed class DeferredImage : Component
{
    public string PictureName { get; set; } = "";

    protected override void OnEnabled() => Look();

    protected override void OnFrame() => Look();

    private void Look()
    {
        if (Owner.Get<Image>() is not { } image)
            return;
        image.Sprite ??= Kit.FindPicture(PictureName);
        if (image.Sprite is not null)
            Destroy(this);
    }
}
