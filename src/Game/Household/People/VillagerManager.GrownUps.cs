using Hearthvale.Character;

// Members of the family tree as adults: heirs, clones and relatives on a visit.
public partial class VillagerManager
{
    /// <summary>An adult clone of the family member.</summary>
    public VillagerSave ClonePeepAsAdult(VillagerRecord pr)
    {
        VillagerSave adult;
        if (GetVillagerStatusByUniqueId(pr.uniqueID) is { } source)
        {
            adult = new VillagerSave(source, fullCopy: true);
            GiveCareer(adult);
            adult.InitStats();
            adult.condition = source.condition;
            adult.procreationDesire = source.procreationDesire;
            adult.outfitGranted = source.outfitGranted;
            // The babies of the old generation don't come along.
            adult.isPregnant = false;
            adult.twins = adult.impregnated = 0;
            if (source.health < 1)
                Revive(adult);
        }
        else
        {
            adult = FromRecord(pr);
            adult.uniqueId = pr.uniqueID;
            adult.likes = [.. pr.likes];
            adult.dislikes = [.. pr.dislikes];
        }

        SetAge(adult, GrownUpSlices());
        // Time passes only for those whose clock has been started.
        adult.lastProcessed = GameSystem.GetGameDateTime();
        adult.textureGuid = StaticAvatarManager.CreatePeepTexture(adult).Guid;
        return adult;
    }

    /// <summary>Somebody who looks like the member and has its name.</summary>
    /// <param name="visiting">Whether to keep the age from the record.</param>
    public VillagerSave GenerateAdultVillagerSaveFromRecord(VillagerRecord pr, bool visiting)
    {
        if (GetVillagerStatusByUniqueId(pr.uniqueID) is { } source)
        {
            var relative = new VillagerSave(source, fullCopy: false) { name = source.name };
            GiveCareer(relative);
            relative.InitStats();
            SetAge(relative, GrownUpSlices());
            return relative;
        }

        VillagerSave visitor = FromRecord(pr);
        SetAge(visitor, visiting ? pr.age : GrownUpSlices());
        visitor.textureGuid = pr.textureGuid;
        return visitor;
    }

    /// <summary>A clone of someone dead but not yet buried starts as healthy as a new person.</summary>
    private static void Revive(VillagerSave copy)
    {
        var well = new VillagerSave();
        copy.health = well.health;
        copy.deathDay = well.deathDay;
        copy.disease = well.disease;
    }

    private static VillagerSave FromRecord(VillagerRecord pr)
    {
        var person = new VillagerSave
        {
            name = pr.mName,
            gender = pr.gender,
            bodySkinId = pr.torsoSkin,
            headSkinId = pr.headSkin,
            skinTone = pr.skinTint,
        };
        person.career.Reset(isCareerChange: false);
        person.InitStats();
        return person;
    }

    private int GrownUpSlices()
    {
        SimLoopInfo.PeepCreationInfo tuning = SimLoopInfo.GetPeepCreateData();
        return ageData.ageSlices * RandomController.Roll(tuning.familyChildToAdultAgeBase, tuning.familyChildToAdultAgeRand);
    }
}
