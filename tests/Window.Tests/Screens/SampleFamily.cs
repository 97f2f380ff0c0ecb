using Engine;
using Hearthvale.Character;

namespace Window.Tests.Screens;

/// <summary>People to fill screens with. They only show themselves.</summary>
internal static class SampleFamily
{
    private static VillagerManager Manager => VillagerManager.IsNotNull() ? VillagerManager.Instance : World.Compose(() =>
    {
        CharacterTemplates.Register();
        new SceneObject("AssetLoader").Add<AssetLoader>();
        new SceneObject("Portraits").Add<StaticAvatarManager>();
        return new SceneObject("People").Add<VillagerManager>();
    });

    public static Villager Adult()
    {
        return Manager.CreatePreviewVillager(Manager.GenerateRandomVillagerSave(false), isGhost: false)!;
    }
}
