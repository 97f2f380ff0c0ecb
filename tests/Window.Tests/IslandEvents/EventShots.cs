using System.Numerics;
using Engine;
using Engine.Drawing;
using Hearthvale;
using Screens;

namespace Window.Tests.IslandEvents;

public sealed class EventShots : PlayedWindow
{
    [Fact]
    public void Events_show_as_popups_letters_and_calls()
    {
        Player.Launch();
        Residents.Add("Rosa", VillagerGender.female, 30);
        Residents.Add("Sam", VillagerGender.male, 7);
        Residents.SkipOpening();
        Player.EnterHouse();
        GameSave.SetCurrency(Currency.Coins, 2000);
        GameSave.TriggerOnce("GGNeighborWelcome");
        Villager rosa = VillagerManager.Instance.villagers[0];

        IslandEventsManager.TriggerIslandEvent("TheNettles");
        PhotographAndAnswer("event-popup");
        IslandEventsManager.TriggerIslandEvent("GgOldFriendLetter");
        PhotographAndAnswer("event-ghost");

        GameSave.TriggerOnce("GgCrankyNeighborsEvent");
        IslandEventsManager.TriggerIslandEvent("GgThePriestlyVisit");
        PhotographAndAnswer("event-ghost-visit");

        IslandEventsManager.TriggerIslandEvent("TheCharityCall");
        IslandEventsManager.TriggerIslandEvent("TheFishingContest");
        Player.LookAt(World.Find<HotspotComputers>()!);
        Player.WaitUntil(() => World.Find<EmailNotificationProp>()!.Owner.Get<SpriteRenderer>()!.Enabled);
        Photograph("event-envelope");
        DataStorage.ShowEmailMessage(rosa);
        PhotographAndAnswer("event-mail");
        GameSave.DailyEmail.Show(rosa);
        PhotographAndAnswer("event-paper-letter");
        rosa.StartPlan("UsingPhone");
        Player.WaitUntil(() => Player.TopWindow is IslandEventMenu, seconds: 90);
        PhotographAndAnswer("event-call");

        Island.instance!.MaybeShowGhostGirl(force: true);
        Player.Wait(3);
        PhotographWorld("ghost-girl", VillagerManager.Instance.tempWorkers[0].Position.AsVector2(), size: 160);
    }

    private void PhotographAndAnswer(string name)
    {
        Player.Wait(1);
        Photograph(name);
        Player.AnswerEvent();
    }
}
