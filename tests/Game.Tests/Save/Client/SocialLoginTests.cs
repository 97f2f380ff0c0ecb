/*
 * Follows the link between a social account and a household through login, logout, failure and
 * conflict. SocialAccount plays the part of the player's account and the game reacts to it as time
 * passes, so a Play or PlayUntil comes between a change and its check. BaseClientPlugin.UUID tells
 * which household is loaded, and LoginError asks the backend directly whether a token leads to
 * one.
 */
using Backend;
using Engine;

namespace Game.Tests.Save.Client;

public sealed class SocialLoginTests : GameTest
{
    public override void Dispose()
    {
        // The login is static state and would otherwise be met by the next test.
        SocialAccount.LogOut();
        base.Dispose();
    }

    [Fact]
    public void A_social_account_leads_to_the_household_it_was_linked_to()
    {
        Game.StartToMenu();
        string household = BaseClientPlugin.UUID;
        SocialAccount.LogIn("ann");
        Play(5);
        Game.Restart();
        Assert.Equal(household, BaseClientPlugin.UUID);

        SocialAccount.LogOut();
        Play(1);
        Assert.True(SaveController.SaveLocked);
        Assert.True(AlertPop.IsShowing("facebookReset"));
        // Logging out also removes the link, so the backend no longer finds a household for the
        // token.
        Assert.Equal(BackendErrorCode.AccountNotFound, LoginError("ann"));
    }

    [Fact]
    public void Only_a_failed_login_shows_an_alert()
    {
        Game.StartToMenu();
        FacebookController.Login();
        Play(1);
        Assert.False(AlertPop.IsShowing("facebookError"));

        SocialAccount.FailLogin("No answer");
        Play(1);
        Assert.True(AlertPop.IsShowing("facebookError"));
    }

    [Theory]
    [InlineData("tom", true)]
    [InlineData("no token!", false)]
    public void A_social_account_without_a_household_links_to_that_of_the_device(string token, bool isLinked)
    {
        // Logs in before the start, so that the game meets the token during its own login.
        SocialAccount.LogIn(token);
        Game.StartToMenu();
        Play(5);
        Assert.Equal(isLinked, SocialAccount.IsLoggedIn);
        Assert.Equal(isLinked ? null : BackendErrorCode.InvalidSocialToken, LoginError(token));
        Assert.False(AlertPop.IsShowing("timeout"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_player_chooses_when_a_social_account_belongs_to_another_household(bool isOther)
    {
        string other = "";
        // Makes a second household without the game: a device creates it, ann is linked to it and
        // the device is unlinked, which leaves ann as the way in. The client is disposed before
        // the game starts.
        using (IBackendClient backend = BackendConnection.Open())
        {
            backend.LoginDevice("another computer", "", "", create: true, result => other = result.PlayerId, _ => { });
            backend.LinkSocial("ann", force: false, () => { }, _ => { });
            backend.UnlinkDevice(() => { }, _ => { });
            backend.Pump();
        }

        Game.StartToMenu();
        Play(5);
        string own = BaseClientPlugin.UUID;
        SocialAccount.LogIn("ann");
        PlayUntil(() => World.Find<FacebookOverrideMenu>() != null);
        FacebookOverrideMenu question = World.Find<FacebookOverrideMenu>()!;
        if (isOther)
            question.HandleOverride();
        else
            question.HandleResume();
        Play(2);
        Assert.Equal(isOther, AlertPop.IsShowing("facebookReset"));
        Game.Restart();
        Assert.Equal(isOther ? other : own, BaseClientPlugin.UUID);
    }

    /// <summary>
    /// Returns null if the token leads to a household, otherwise the backend's error. Passing
    /// create as false keeps the question itself from making an account.
    /// </summary>
    private BackendErrorCode? LoginError(string token)
    {
        BackendErrorCode? code = null;
        Game.Backend.LoginSocial(token, create: false, _ => { }, error => code = error.Code);
        // The answer arrives through a callback while the game runs; without this the code would
        // still be null.
        Play(1);
        return code;
    }
}
