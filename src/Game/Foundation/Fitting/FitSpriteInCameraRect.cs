using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>Stretches a sprite over the camera's view, except for a border.</summary>
public sealed class FitSpriteInCameraRect : FitInCameraRect
{
    public enum ScaleMode
    {
        width = 0,
        height = 1,
        fit = 2,
        cover = 3,
        coverWithoutAspect = 4,
    }

    public ScaleMode scaleMode = ScaleMode.fit;

    private SpriteRenderer? mySprite;
    private ((Rect, Vector2, Vector4), Sprite?, ScaleMode) _last;

    private ((Rect, Vector2, Vector4), Sprite?, ScaleMode) Now => (AreaState, mySprite!.Sprite, scaleMode);

    public void UpdateRef()
    {
        mySprite = Owner.Get<SpriteRenderer>();
        _Camera ??= Utils.GetCameraForObject(Owner);
    }

    public void UpdateSize()
    {
        if (mySprite is null)
            UpdateRef();
        if (mySprite is null)
        {
            DebugTool.LogError("Couldn't find a sprite!", Owner);
            return;
        }

        _last = Now;
        if (mySprite.Sprite is not { } sprite)
            return;
        Vector2 room = MoveToArea();
        Transform.LocalScale = new Vector3(SizeIn(room, sprite.Full.Size) / sprite.Full.Size, Transform.LocalScale.Z);
    }

    protected override void OnStart() => UpdateSize();

    protected override void OnFrame()
    {
        if (mySprite is not null && _last != Now)
            UpdateSize();
    }

    private Vector2 SizeIn(Vector2 room, Vector2 picture)
    {
        float shape = picture.X / picture.Y;
        Vector2 byWidth = new(room.X, room.X / shape), byHeight = new(shape * room.Y, room.Y);
        bool isWider = shape >= room.X / room.Y;
        return scaleMode switch
        {
            ScaleMode.width => byWidth,
            ScaleMode.height => byHeight,
            ScaleMode.fit => isWider ? byWidth : byHeight,
            ScaleMode.cover => isWider ? byHeight : byWidth,
            _ => room,
        };
    }
}
