using Engine.Drawing;

/// <summary>Keeps the portraits of persons and pets, by their guids.</summary>
public static partial class StaticAvatarManager
{
    public static (string Guid, Sprite? Texture) CreatePeepTexture(Villager villager, string? newGuid = null, Action? onComplete = null) => (NewGuid(newGuid), null);

    public static (string Guid, Sprite? Texture) CreatePeepTexture(VillagerSave save, string? newGuid = null) => (NewGuid(newGuid), null);

    public static (string Guid, Sprite? Texture) CreatePetTextureFromSave(PetSave save, string? newGuid = null) => (NewGuid(newGuid), null);

    public static Sprite? GetPeepTextureByGuid(string guid) => null;

    public static Sprite? GetPetTextureByGuid(string guid) => null;

    private static string NewGuid(string? known) => string.IsNullOrEmpty(known) ? Guid.NewGuid().ToString() : known;
}
