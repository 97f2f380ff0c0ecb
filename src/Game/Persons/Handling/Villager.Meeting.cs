using System.Numerics;
using Engine;
using Hearthvale.Character;

/// <content>Somebody was dropped on this person.</content>
public partial class Villager
{
    private static readonly string[] s_childrensGames = ["KidPlayTrain", "KidSpaz", "GiggleParty"];

    /// <returns>
    /// Whether the other is put beside them. Two who <see cref="CanMeet"/> may also begin something where the hand let go, or the other
    /// declines there.
    /// </returns>
    public override bool InteractWithObject(Vector3 source, InteractiveObject? other, bool userInteraction)
    {
        if (other is null)
            return false;
        if (villagerType == VillagerType.guest && other is Villager host)
        {
            Begin(host, "TalkToGuest", this);
            Begin(this, "TalkAsGuest", host);
            return true;
        }

        if (!IsOfTheHouse())
            return false;
        if (other is Pet pet)
        {
            if (pet.Health <= 0)
                return true;
            SayIfTakenFromWork();
            VillagerManager.Instance.TriggerPetInteraction(this, pet);
            return true;
        }

        return other is Villager person && Meet(person);
    }

    public override bool CanMeet(AbstractVillager other) => villagerType == VillagerType.guest
        ? other is Villager
        : Health > 0 && other.Health > 0 && IsOfTheHouse() && (other as Villager)?.IsOfTheHouse() != false;

    /// <summary>Whether somebody who is held over them is meant for them rather than for the thing that they use.</summary>
    public bool IsAwaiting(Villager other)
    {
        if (villagerType == VillagerType.guest)
            return true;
        if (!CanMeet(other))
            return false;
        if (!this.IsAsleep() && ((IsCaringForBaby() && other.CareGiver) || (other.IsCaringForBaby() && CareGiver)))
            return true;
        // Whoever is tired or hungry is meant for the bed or the table, and before a leak or a fire everybody for the repair.
        VillagerManager household = VillagerManager.Instance;
        return household.GetParentVillagers() is { Length: 2 } couple && couple.Contains(this) && couple.Contains(other)
            && household.IsRoomToPopulate() && (GameSave.CurrentBabyTimer >= TimeSpan.Zero || SitsAlone())
            && !BedIntObject.WantsSleep(other) && other.Hunger <= SimLoopInfo.GetPregnancyData().matingHungerThreshold
            && !Breakdowns.IsReason(GetBev());
    }

    public override void InteractionAborted(InteractiveObject other)
    {
        if (other is not Villager person)
            return;
        if (villagerType == VillagerType.tutor)
            ResumeLesson(person);
        else
            DecideWhatToDo("");
    }

    /// <summary>A lesson that was broken off begins anew. The pupil isn't called away from what they do now.</summary>
    private void ResumeLesson(Villager pupil)
    {
        currentObject = null;
        if (pupil.GetCurrentPlanId() == "GettingTutored")
            StartPlan("TutoringKid");
    }

    /// <summary>On a seat where nobody can join them.</summary>
    private bool SitsAlone() => _peepAnimationController?.IsSeated == true && planObject is { SitPointCount: 1 };

    private bool IsOfTheHouse() => status is { tempWorker: false, leavingHome: false, leftHome: false };

    private bool Meet(Villager other)
    {
        if (!other.IsOfTheHouse())
        {
            Log.Info("interaction with temp worker");
            return false;
        }

        if (other.Health <= 0)
            return false;
        // With a baby in their arms they neither play nor read to a child.
        if (IsCaringForBaby() && !other.IsGrown())
        {
            other.Say("eSayBabyNeedsArms", Identifier);
            return true;
        }

        if (IsGrown() && other.IsGrown() && (IsCaringForBaby() || other.IsCaringForBaby()))
        {
            HandOver(other);
            return true;
        }

        if (WhyNotMeet(other) is { } reason)
        {
            other.Remark(reason);
            Begin(other, "ShakeHead");
            return false;
        }

        if (IsGrown() != other.IsGrown())
        {
            TellOrTickle(IsGrown() ? this : other, IsGrown() ? other : this);
            return false;
        }

        if (IsGrown())
            return Embrace(other);
        string game = GamesFor(other).ToList().GetRandom()!;
        // The others join in if they have time.
        if (this.CanJoin(game) && GetCurrentPlanId() != game)
            StartPlan(game);
        VillagerManager.Instance.MakeAllChildrenDo(game, GameSettings.maxChildren);
        return false;
    }

    /// <summary>Text key of the reason for which nothing comes of it when the other one is dropped on them, or null.</summary>
    internal string? WhyNotMeet(Villager other)
    {
        if (!IsAdult() && !other.IsAdult())
            return GamesFor(other).Any() ? null : other.IsSick() ? "eSayNotUpForIt" : "eSayTooYoung";
        // A teenager is too old for the games, and too young to tell stories.
        return IsGrown() != other.IsGrown() || (IsGrown() && MayEmbrace(other)) ? null : "eSayConfused";
    }

    /// <summary>One of the two carries a baby. The other takes it, if that is their task and they are well.</summary>
    private void HandOver(Villager other)
    {
        Villager taker = IsCaringForBaby() ? other : this;
        string refusal = !taker.CareGiver ? "eSayWhoTakesBaby" : taker.IsSick() ? "eSayTooSickForBaby" : "";
        if (refusal.Length > 0)
        {
            string remark = Utils.Localize(refusal).Replace("[name]", taker.FirstName);
            EventManager.Game.OnDealerSay(new StatusReport(other.Identifier, remark, important: true, other));
            return;
        }

        // Nobody who works is free to take a baby, and who has no plan may go back to work at once.
        taker.SayIfTakenFromWork();
        Begin(taker, "DoBabyExchange-1");
        VillagerManager.Instance.TakeBaby(taker);
    }

    /// <summary>The games that the house has room for and the child can play.</summary>
    private static IEnumerable<string> GamesFor(Villager child)
    {
        bool hasTrain = FurnitureOnMapManager.Instance.DoesFurnitureOfTypeExist("TrainTableFurn");
        return s_childrensGames.Where(game => child.CanJoin(game)
            && (game == "KidPlayTrain" ? hasTrain : DataStorage.FindPlan(game) is { } plan && Decisions.CanBegin(plan)));
    }

    /// <summary>Old enough for children of their own.</summary>
    private bool IsGrown() => DisplayAge() > _ageData.ageCanBreed;

    private bool MayEmbrace(Villager other) =>
        CareerType != CareerType.none && other.CareerType != CareerType.none;

    private bool Embrace(Villager other)
    {
        // On a trip it's only a hug.
        bool isAway = !GameController.IsOwnedHouse();
        if (!isAway && !VillagerManager.Instance.IsRoomToPopulate() && status!.gender != other.status!.gender)
        {
            Say("eSayTooManyKids", GetCurrentObject?.Identifier ?? "");
            Begin(this, "ShakeHead");
            Begin(other, "ShakeHead");
            return true;
        }

        if (isAway || GameSave.CurrentBabyTimer >= TimeSpan.Zero)
        {
            SayIfTakenFromWork();
            Begin(this, "WaitForContact");
            // The other is put down before them, and embraces to the east.
            AnimationController.SetDirection(BodyDirection.SouthWest.ToVector2());
            Begin(other, "HugSprite", this);
            StandingRoom.MakeRoomBeside(this);
            return true;
        }

        RefuseForNow(other);
        return true;
    }

    // A long wait shrinks to less than an hour once the player has asked.
    private void RefuseForNow(Villager other)
    {
        DateTime now = GameSystem.GetGameDateTime();
        if (now.AddMinutes(60) < GameSave.BabyTimer)
            GameSave.BabyTimer = now.AddMinutes(55);
        Begin(other, "ShakeHead");
        int minutes = Math.Max(2, (int)Math.Ceiling((GameSave.BabyTimer - now).TotalMinutes));
        Say(Utils.Localize("eSayTooSoonForBabies").Replace("[value]", $"{minutes}"), "");
        Begin(this, "BabyTimerFail");
        SetIdlePlan(StartNewBehavior("ShakeHead"), forgetPlans: false, triggerAbort: true);
    }

    private static void TellOrTickle(Villager teller, Villager listener)
    {
        int roll = RandomController.GetInt(100, 0);
        // Nobody tickles with a baby in their arms.
        bool story = teller.IsCaringForBaby() || teller.Likes(VillagerLikes.stories)
            || (roll <= 49 && !teller.Dislikes(VillagerLikes.stories));
        teller.SayIfTakenFromWork();
        Begin(teller, story ? "TellStory" : "Tickeling", listener);
        Begin(listener, story ? "ListenStory" : "BeingTickeled", teller);
    }

    private static void Begin(Villager who, string planId, Villager? with = null)
    {
        who.GiveUp();
        who.StartPlan(who.StartNewBehavior(planId));
        if (with is not null)
            who.SetCurrentObject(with, forgetPlans: false, triggerAbort: true, doPlan: true, ignoreCarrying: false);
    }

    private void Say(string message, string target) =>
        EventManager.Game.OnDealerSay(new StatusReport(Identifier, target, message, this));
}
