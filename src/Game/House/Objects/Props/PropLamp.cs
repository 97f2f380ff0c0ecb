using Engine;

/// <summary>A lamp's light; shows the malfunction instead while the lighting is broken.</summary>
public sealed class PropLamp : Prop
{
    public SceneObject? light, malfunction;

    public override void Activate(bool playSound)
    {
        bool isDown = House.PropIsActive(LampInteractiveObject.PowerCut);
        malfunction.Ref()?.SetActive(isDown);
        light.Ref()?.SetActive(!isDown);
        base.Activate(playSound);
    }

    internal override void TakePicture(PropPicture picture) => light = picture.Renderer.Owner;
}
