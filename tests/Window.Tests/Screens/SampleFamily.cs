using Engine;
using Hearthvale.Character;

namespace Window.Tests.Screens;

/// <summary>People to fill screens with. They only show themselves.</summary>
internal static class SampleFamily
{
    private static VillagerManager Manager => VillagerManager.IsNotNull() ? VillagerManager.Instance : World.Compose(() =>
    {
        new SceneObject("Portraits").Add<StaticAvatarManager>();
        return new SceneObject("People").Add<VillagerManager>();
    });

    public static Villager Adult()
    {
        VillagerSave status = Manager.GenerateRandomVillagerSave(child: false);
        status.name = status.gender == VillagerGender.male ? "Theo Marlow" : "Rosa Marlow";
        status.likes = [(VillagerLikes)1, (VillagerLikes)2, (VillagerLikes)5];
        status.dislikes = [(VillagerLikes)9];
        return Manager.CreatePreviewVillager(status, isGhost: false)!;
    }

    public static Pet Cat() =>
        Manager.CreatePreviewPet(new PetSave(PetType.Cat, "Tabby") { Name = "Biscuit", Happiness = 90, Training = 22 })!;
}
