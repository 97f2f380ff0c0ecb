using Hearthvale.Character;

// Members of the family tree as adults: heirs, clones and relatives on a visit.
public partial class VillagerManager
{
    /// <summary>An adult clone of the family member, the same each time the player looks at it.</summary>
    public VillagerSave ClonePeepAsAdult(VillagerRecord pr)
    {
        VillagerSave adult = RandomController.Repeat((int)GameSave.VillageStartedDate.Ticks + pr.uniqueID, () => GrowUp(pr));
        // Time passes only for those whose clock has been started.
        adult.lastProcessed = GameSystem.GetGameDateTime();
        adult.textureGuid = StaticAvatarManager.CreatePeepTexture(adult).Guid;
        return adult;
    }

    private VillagerSave GrowUp(VillagerRecord pr)
    {
        VillagerSave adult;
        if (GetVillagerStatusByUniqueId(pr.uniqueID) is { } source)
        {
            adult = new VillagerSave(source, fullCopy: true);
            PersonRecords.GiveCareer(adult);
            adult.InitStats();
            PersonRecords.BeginAnew(adult);
            adult.condition = source.condition;
            adult.procreationDesire = source.procreationDesire;
            // The household may have given away what they wore when they left for college.
            adult.outfitGranted = source.outfitGranted
                && DataStorage.GetClothingItemBySkinId(adult.bodySkinId, adult.gender) is { } outfit
                && GameSave.IsServerInventoryItemAcquired(outfit.itemId);
        }
        else
        {
            adult = PersonRecords.FromRecord(pr);
            adult.uniqueId = pr.uniqueID;
            adult.likes = [.. pr.likes];
            adult.dislikes = [.. pr.dislikes];
        }

        PersonRecords.SetAge(adult, PersonRecords.GrownUpSlices());
        return adult;
    }

    /// <summary>Somebody who looks like the member and has its name.</summary>
    /// <param name="visiting">Whether to keep the age from the record.</param>
    public VillagerSave GenerateAdultVillagerSaveFromRecord(VillagerRecord pr, bool visiting)
    {
        if (GetVillagerStatusByUniqueId(pr.uniqueID) is { } source)
        {
            var relative = new VillagerSave(source, fullCopy: false) { name = source.name };
            PersonRecords.GiveCareer(relative);
            relative.InitStats();
            PersonRecords.BeginAnew(relative);
            PersonRecords.SetAge(relative, PersonRecords.GrownUpSlices());
            return relative;
        }

        VillagerSave visitor = PersonRecords.FromRecord(pr);
        PersonRecords.SetAge(visitor, visiting ? pr.age : PersonRecords.GrownUpSlices());
        visitor.textureGuid = pr.textureGuid;
        return visitor;
    }
}
