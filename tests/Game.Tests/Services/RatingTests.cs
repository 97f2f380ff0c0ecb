using Engine;
using Screens;
using UI.Store;

namespace Game.Tests.Services;

public sealed class RatingTests : IDisposable
{
    private readonly Player _player = new(new GameSetup { AsksForRating = true });

    public RatingTests() => _player.StartNewGame();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_question_follows_the_celebration_and_a_yes_ends_the_asking()
    {
        GameSave.UncelebratedRooms = ["Kitchen"];
        Villager.RoomDonePopup();
        Assert.IsType<HomeRenoScreenAnimated>(_player.TopWindow);
        _player.CloseWindow();
        _player.WaitFor("uiRatingYes");
        _player.Click("uiRatingYes");
        _player.WaitFor("uiRatingThanks");

        GameSave.ReviewTimer = default;
        GameSave.OpenReview("Adoption", cheatCall: false);
        _player.Wait(12);
        Assert.Null(World.Find<RatingPopup>());
    }

    [Fact]
    public void A_no_leads_to_a_letter_on_the_clipboard()
    {
        GameSave.OpenReview("Room Done", cheatCall: false);
        _player.WaitFor("uiRatingNo");
        _player.Click("uiRatingNo");
        _player.Click("uiRatingWrite");
        _player.WaitFor("support_no_address");
        Assert.False(GameSave.RatingCompleted);
    }

    [Fact]
    public void The_question_waits_until_the_player_has_been_at_home_for_a_while()
    {
        _player.InheritResort();
        GameSave.OpenReview("Adoption", cheatCall: false);
        _player.TravelToResort();
        _player.Wait(12);
        Assert.Null(World.Find<RatingPopup>());

        _player.TravelHome();
        Assert.Null(World.Find<RatingPopup>());
        _player.WaitFor("uiRatingYes");
    }

    [Fact]
    public void Without_a_site_and_an_address_the_settings_lead_to_the_own_help_and_the_clipboard()
    {
        _player.Click("uiHudMenu");
        _player.Click("uiMenuSettings");
        _player.Click("uiSettingsHelp");
        Assert.IsType<HelpMenu>(_player.TopWindow);
        _player.Click("NextLesson");
        _player.WaitFor("uiHelpDrag");

        _player.Click("uiHelpThanks");
        _player.Click("uiSettingsSupport");
        _player.WaitFor("support_no_address");
    }
}
