/*
 * Turns the room that MoveToArea returns into a scale for the sprite's transform. UpdateSize finds
 * the renderer if needed, lets SizeIn choose the wanted size by scaleMode and divides that by the
 * sprite's full size. HasChanged compares the current sprite and mode with those that Remember
 * stored, so swapping either one counts as a change.
 */
using System.Numerics;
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
    private Sprite? lastSprite;
    private ScaleMode lastMode = ScaleMode.cover;

    protected override bool HasChanged =>
        mySprite is not null && (base.HasChanged || lastSprite != mySprite.Sprite || lastMode != scaleMode);

    public override void UpdateRef()
    {
        base.UpdateRef();
        mySprite = Owner.Get<SpriteRenderer>();
    }

    public override void UpdateSize()
    {
        if (mySprite is null)
            UpdateRef();
        if (mySprite is null)
        {
            DebugTool.LogError("Couldn't find a sprite!", Owner);
            return;
        }

        if (mySprite.Sprite is not { } sprite)
            return;
        Vector2 room = MoveToArea();
        // Only x and y are fitted; the z scale keeps its value.
        myTransform.LocalScale = new Vector3(SizeIn(room, sprite.Full.Size) / sprite.Full.Size, myTransform.LocalScale.Z);
    }

    protected override void Remember()
    {
        base.Remember();
        lastSprite = mySprite!.Sprite;
        lastMode = scaleMode;
    }

    private Vector2 SizeIn(Vector2 room, Vector2 picture)
    {
        float shape = picture.X / picture.Y;
        // A 200 by 100 picture in a 10 by 10 room has shape 2: byWidth is 10 by 5, byHeight 20 by
        // 10. As 2 >= 1, fit takes the first and cover the second.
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
