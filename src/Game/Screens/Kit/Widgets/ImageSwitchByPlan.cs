using Engine;
using Engine.Interface;

/// <summary>An image that belongs to the account's price plan. Every account is on plan A.</summary>
public sealed class ImageSwitchByPlan : Component
{
    private string _planAPicture = "";

    public static Image Create(string planAPicture)
    {
        Image image = Kit.Picture();
        image.Owner.Add(new ImageSwitchByPlan { _planAPicture = planAPicture });
        return image;
    }

    protected override void OnStart() => Owner.Get<Image>()!.Show(_planAPicture);
}
