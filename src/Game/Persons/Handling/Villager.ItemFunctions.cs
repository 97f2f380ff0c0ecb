/// <content>Items that do more than change a person's needs.</content>
public partial class Villager
{
    private ItemUse ApplyFunction(VillagerItemDefinition.CustomData effect) => effect.itemFunction switch
    {
        "WatchMovie" => ShowMovie(effect),
        "DirtyCandy" => EatDirtyCandy(effect),
        "AddLike" => LearnToLike(),
        "ImportedCandy" => EatImportedCandy(effect),
        "CareerMagazine" => ReadMagazine(effect),
        "WeedBomb" => KeepUnless(CollectiblesManager.WeedCount > 0, "NoWeedsToBomb"),
        "PetCare" => CareForPet(effect),
        "Perfume" => WearPerfume(effect),
        "MagicBarker" => GatherChildren(),
        _ when effect.scoldTimes > 0 => KeepUnless(!this.HasGhostToy(), "eSayNotUpForIt"),
        _ => KeepUnless(effect.rewardTimes == 0 || EnjoysPraise, "PraiseMeLater"),
    };

    private ItemUse CareForPet(VillagerItemDefinition.CustomData effect)
    {
        bool hasPets = VillagerManager.Instance.GetOtherAvailablePets(this).Count > 0;
        return hasPets && effect.behavior == "UsePetMedicine"
            ? KeepUnless(PetCareDecisions.SickPets(this).Count > 0, "NoPetIsSick")
            : KeepUnless(hasPets, "NoPetToCareFor");
    }

    private ItemUse ShowMovie(VillagerItemDefinition.CustomData effect)
    {
        PlaceableInteractiveObject? screen = null;
        FurnitureOnMapManager.Instance.FindFurniture("TVFurn", Position, out screen, findNearest: true);
        if (screen == null && !this.HasGhostToy())
        {
            TakeTimeFor(effect.behavior);
            return ItemUse.Refused;
        }

        screen?.TurnOn();
        VillagerManager.Instance.MakeAllVillagersDoIt("WatchMovie", screen!, 0, int.MaxValue, VillagerGender.none, 0);
        return ItemUse.GoesOn;
    }

    private ItemUse LearnToLike()
    {
        AddRandomLike(remove: true);
        return ItemUse.GoesOn;
    }

    private ItemUse EatDirtyCandy(VillagerItemDefinition.CustomData effect)
    {
        EatTreat(effect);
        switch (Roll(4))
        {
            case 0:
                InsertPlanAtEnd("Sub-ImportedCandy0");
                AdjustEnergy(2 + Roll(5));
                break;
            case 1:
                AdjustEnergy(-(30 + Roll(30)));
                this.Remark("CandyTires");
                break;
            case 2:
                status!.career.careerProgress *= 4;
                this.Remark("CandyInspires");
                break;
            default:
                SetSymptom(VillagerSymptom.stomach);
                this.Remark("CandyAches");
                break;
        }

        return ItemUse.UsedUp;
    }

    private ItemUse EatImportedCandy(VillagerItemDefinition.CustomData effect)
    {
        EatTreat(effect);
        switch (Roll(5))
        {
            case 0:
                AdjustHappiness(5 + Roll(8));
                Afterwards("Sub-ImportedCandy0");
                break;
            case 1:
                AdjustHappiness(-5);
                Poo = 90;
                Afterwards("PoopAnyBathroom");
                break;
            case 2:
                AdjustHappiness(-5);
                Afterwards("RunAway");
                break;
            case 3:
                SetSymptom(VillagerSymptom.skin);
                this.Remark("CandyItches");
                break;
            default:
                AdjustHealth(20);
                for (VillagerSymptom symptom = VillagerSymptom.hiccup; symptom < VillagerSymptom.maxSymptoms; symptom++)
                    status!.disease.ClearSymptoms(symptom);
                this.Remark("CandyCures");
                break;
        }

        return ItemUse.UsedUp;
    }

    private void EatTreat(VillagerItemDefinition.CustomData effect)
    {
        AchievementManager.UpdateAchievement("Treat", 1);
        if (!this.HasGhostToy())
            StartUsing(effect.behavior);
    }

    private void Afterwards(string plan)
    {
        if (!this.HasGhostToy())
            InsertPlanAtEnd(plan);
    }

    private ItemUse ReadMagazine(VillagerItemDefinition.CustomData effect)
    {
        bool isForMe = string.Equals(CareerType.ToString(), effect.reqCareerType, StringComparison.OrdinalIgnoreCase) && IsWorkingAdult()
            && !IsCareerMaxed();
        if (!isForMe)
            return Decline(effect.failBehavior, IsWorkingAdult() ? "MagazineNoHelp" : "eSayTooYoung", ItemUse.Kept);
        for (int i = 0; i < effect.advanceCareerTimes; i++)
            status!.career.AdvanceCareer(this, includePay: false, forcePromotion: false, fromBehaviour: false);
        return ItemUse.GoesOn;
    }

    /// <param name="reason">The key of what the person says about an item that is of no use now.</param>
    private ItemUse KeepUnless(bool isOfUse, string reason)
    {
        if (isOfUse)
            return ItemUse.GoesOn;
        EventManager.Game.OnDealerSay(new StatusReport(Identifier, Utils.Localize(reason), important: true, this));
        return ItemUse.Kept;
    }

    private ItemUse WearPerfume(VillagerItemDefinition.CustomData effect)
    {
        if (DisplayAge() < _ageData.ageUntilLeaveHome)
            return Decline(effect.failBehavior, "eSayTooYoung", ItemUse.Kept);
        if (VillagerManager.Instance.GetParentVillagers() is not [{ Health: > 0 } first, { Health: > 0 } second])
            return Decline(effect.failBehavior, "PerfumeForNobody", ItemUse.Refused);

        Villager partner = first == this ? second : first;
        partner.TakeTimeFor("CelebratingMarriage2Target");
        StartUsing("CelebratingMarriage2");
        SetCurrentObject(partner, forgetPlans: false, triggerAbort: true, doPlan: true, ignoreCarrying: false);
        partner.SetCurrentObject(this, forgetPlans: false, triggerAbort: true, doPlan: true, ignoreCarrying: false);
        AdjustHappiness(effect.happinessBonus + Roll(effect.happinessRandBonus));
        AdjustHappinessTrend(effect.happinessTrendBonus + Roll(effect.happinessTrendRandBonus));
        return ItemUse.UsedUp;
    }

    private ItemUse GatherChildren()
    {
        VillagerManager household = VillagerManager.Instance;
        if (!this.HasGhostToy() && !household.villagers.Exists(static person =>
            person.IsNotAdult() && person.CanJoin() && person.HasTime() && person.HasEmptyHands()))
            return Decline("ShakeHead", "NoChildToListen", ItemUse.Refused);

        Villager? teller = IsAdult() ? this : household.GetAdultVillagers().LeastBusy();
        if (teller is not null && !this.HasGhostToy())
        {
            teller.AdjustHappiness(4 + Roll(2));
            if (teller == this)
                StartUsing("TellStory");
            else
                teller.TakeTimeFor("TellStory");
        }

        household.AdjustAllChildrenHappiness(5);
        household.MakeAllChildrenDo("ListenStory", 10);
        return ItemUse.UsedUp;
    }

    /// <summary>Says why the item is of no use. Whoever is at a piece of work goes on with it.</summary>
    private ItemUse Decline(string plan, string reason, ItemUse result)
    {
        if (!this.HasGhostToy() && !IsAtPieceOfWork)
            StartUsing(plan);
        this.Remark(reason);
        return result;
    }
}
