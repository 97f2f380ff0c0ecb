using Engine;
using Engine.Interface;

/// <summary>Waits for the bundle of a picture that was asked for before it was loaded.</summary>
public sealed class LatePicture : Component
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
