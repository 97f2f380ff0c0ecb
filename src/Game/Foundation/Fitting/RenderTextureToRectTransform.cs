/*
 * Keeps a render target as large as the UI image in pixels, lets the preview camera draw into it
 * and shows its picture in the image. UpdateRect does the whole job and does nothing until camera,
 * rectangle, image and canvas are all there. The setters and OnStart call it at once, while
 * OnLateFrame calls it after the window has changed or while there is no target.
 */
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>Renders its own camera into a UI image, at the image's pixel size.</summary>
#pragma warning disable CA1001 // OnRemoved disposes the texture.
public sealed class RenderTextureToRectTransform : Component
#pragma warning restore CA1001
{
    private Camera? mainCamera, previewCamera;
    private SceneObject? previewCameraObject;
    private RenderTarget? renderTexture;
    private RectTransform? myTrans;
    private Image? myImage;
    private float lastHeight, lastWidth;
    private bool triggerUpdate;

    /// <summary>The camera that shows the image. It may stay empty: the image's canvas knows its size in pixels.</summary>
    public Camera? MainCamera
    {
        get => mainCamera;
        set
        {
            mainCamera = value;
            UpdateRect();
        }
    }

    public Camera? PreviewCamera
    {
        get => previewCamera;
        set
        {
            previewCamera = value;
            previewCameraObject = value.Ref()?.Owner;
            UpdateRect();
        }
    }

    /// <summary>The object that holds the preview camera; a camera is created if none is found.</summary>
    public SceneObject? PreviewCameraObject
    {
        get => previewCameraObject;
        set
        {
            previewCameraObject = value;
            ResetPreviewCamera();
            UpdateRect();
        }
    }

    public void UpdateRect()
    {
        myTrans ??= Transform as RectTransform;
        myImage ??= Owner.Get<Image>();
        if (previewCamera == null || myTrans is null || myImage is null || Canvas.Root(myTrans) is not { } canvas)
            return;
        // The old target goes first, even if no new one follows. Released later, the camera would
        // lose the target that it is given below.
        Release();
        System.Numerics.Vector2 size = myTrans.WorldRect.Size * canvas.Scale;
        // An image of a pixel or less gets no target and is made transparent. As renderTexture
        // stays null, OnLateFrame keeps trying until there is room.
        if (size.X <= 1 || size.Y <= 1)
        {
            myImage.Colour = Colour.Clear;
            return;
        }

        renderTexture = new RenderTarget(Name, (int)size.X, (int)size.Y);
        previewCamera!.Target = renderTexture;
        myImage.Sprite = renderTexture.Picture;
        myImage.Colour = Colour.White;
        lastHeight = Screen.Height;
        lastWidth = Screen.Width;
        triggerUpdate = false;
    }

    public void ResetPreviewCamera()
    {
        if (previewCamera == null)
            previewCamera = Owner.GetInChildren<Camera>();
        // An object is switched on and given a camera only if none was set or found among the
        // children.
        if (previewCamera != null || previewCameraObject == null)
            return;
        previewCameraObject!.SetActive(true);
        previewCamera = previewCameraObject.Add<Camera>();
        previewCamera.CullingMask = Layers.Mask("Default", "TransparentFX", "Ignore Raycast", "Water", "NotMain");
        previewCamera.OrthographicSize = 64;
        previewCamera.Depth = 1;
    }

    protected override void OnStart() => UpdateRect();

    // A frame later the layout has settled at the new size.
    protected override void OnLateFrame()
    {
        // One late frame notices the change and the next one acts on it. The flag is cleared only
        // when UpdateRect succeeds, so a failed attempt is repeated in the following frame.
        if (triggerUpdate)
            UpdateRect();
        else
            triggerUpdate = renderTexture is null || lastWidth != Screen.Width || lastHeight != Screen.Height;
    }

    protected override void OnRemoved() => Release();

    private void Release()
    {
        // The camera must let go of the target before it is disposed, or it would still refer to
        // it.
        if (previewCamera.Ref() is { } camera)
            camera.Target = null;
        renderTexture?.Dispose();
        renderTexture = null;
    }
}
