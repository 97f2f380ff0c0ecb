using Engine;
using Screens;
using Window.Tests.Shell;

namespace Window.Tests.Screens;

/// <summary>What a new player does first, with the mouse alone.</summary>
public sealed class FirstDayTests : StartWindow
{
    [Fact]
    public void A_founder_moves_in_and_can_be_looked_at()
    {
        Preferences.Set("acceptedTerms", 1);
        Preferences.Save();
        StartProgram();
        PlayUntil(() => GameSystem.ActiveGameControl is { GameScene: GameScenes.MENU });
        GameSystem.SetGameControl(World.FindAll<GameController>(includeInactive: true)[0]);
        PlayUntil(() => AdoptionScreen.MenuActive, 30);
        Play(2);
        Photograph("day-founder");
        Click("uiAdoptAccept");
        PlayUntil(() => !AdoptionScreen.MenuActive);
        Play(4);
        Photograph("day-house");
        VillagerSelectionAndReportController.FindFirstVillager();
        Play(1);
        Photograph("day-profile");
        Assert.True(ProfileMenu.MenuActive);
    }
}
