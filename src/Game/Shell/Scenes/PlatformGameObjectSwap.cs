using Engine;
using TinyDictionary;

/// <summary>A placeholder that gives its name and place to the variant for the running platform, if there is one.</summary>
public sealed class PlatformGameObjectSwap : Component
{
    public PlatformGameObject Variants { get; init; } = new();

    protected override void OnEnabled()
    {
        if (Variants.GetForPlatform(PlatformGameObject.GetCurrentPlatform(), null) is not { } template)
            return;
        SceneObject variant = template.Create();
        variant.Add<DestroyOnSceneChange>();
        variant.Name = Name;
        variant.Transform.SetParent(Transform.Parent);
        variant.Transform.LocalPosition = Transform.LocalPosition;
        variant.Transform.LocalScale = Transform.LocalScale;
        variant.Transform.LocalAngles = Transform.LocalAngles;
        Destroy(Owner);
    }
}
