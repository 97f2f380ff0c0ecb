using System.Numerics;
using Screens;

namespace Window.Tests.House;

/// <summary>Screenshots of a family's big moments in the real house.</summary>
public sealed class FamilyLifeTests : PlayedWindow
{
    [Fact]
    public void A_couple_cuddles_has_twins_and_is_parted_by_death()
    {
        Villager founder = Player.StartNewGame();
        Player.Wait(1);
        RoulettePopup.Offer(founder.CareerType, founder);
        Player.Wait(1.5);
        Photograph("life-wheel");
        Player.Click("uiWheelSpin");
        Player.WaitUntil(() => Player.TopWindow is not RoulettePopup);
        Player.CloseWindows();

        VillagerManager.ShowDatingScene(founder, PeepOrientation.Straight);
        Player.Click("uiMarryAccept");
        LeaveScene<MarriageScreenAnimated>("life-wedding");
        Villager spouse = VillagerManager.Instance.villagers[1];
        foreach (Villager person in VillagerManager.Instance.villagers)
        {
            person.ProcreationDesire = 100;
            person.Hunger = 0;
        }

        spouse.SetPosition(founder.Position);
        spouse.GiveUp();
        spouse.StartPlan("WaitForContact");
        founder.SetCurrentObjectSimple(spouse);
        founder.UpdateEmbrace();
        Player.WaitUntil(() => founder.CurrentStep?.data.miscStr == "Cuddle" && spouse.CurrentStep?.data.miscStr == "Cuddle", seconds: 90);
        Player.Wait(1);
        PhotographWorld("life-cuddle", founder.Position.AsVector2(), 200);

        // Left in bed they might conceive again after the twins' birth, and whoever carries a baby doesn't die.
        founder.GiveUp();
        spouse.GiveUp();
        VillagerManager.CheatImpregnateTwinsInstant();
        GameSave.SetCurrency(Currency.Food, 1000);
        GameSave.EmailToPlayerTimer = GameSystem.GetGameDateTime().AddDays(1);
        Player.Game.Time.Advance(TimeSpan.FromHours(8).TotalSeconds);
        Player.Wait(1);
        ScreenManager.Instance.CloseAll();
        VillagerSelectionAndReportController.SelectedVillager = VillagerManager.Instance.villagers[2];
        Player.Wait(2);
        Photograph("life-child");

        founder.Health = 0;
        Player.Wait(4);
        PhotographWorld("life-mourning", founder.Position.AsVector2(), 200);
        LeaveScene<DeathScreenAnimated>("life-funeral");
    }

    private void LeaveScene<T>(string shot)
    {
        Player.WaitUntil(IsOnTop<T>, seconds: 90);
        Player.Wait(3);
        Photograph(shot);
        ScreenManager.Instance.CloseAll();
    }

    // Letters, the wheel and promotions come when they like, and some hold the next scene back.
    private bool IsOnTop<T>()
    {
        if (Player.TopWindow is AbstractScreen other and not T)
            other.CloseImmediately();
        return Player.TopWindow is T;
    }
}
