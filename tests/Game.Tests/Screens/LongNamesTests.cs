/*
 * Gives the player and a dog the longest name allowed and opens one window after another that
 * shows it, looking for faults in the layout. AssertWhole closes each window, so that the next one
 * is on top when its turn comes.
 */
using Screens;

namespace Game.Tests.Screens;

public sealed class LongNamesTests : IDisposable
{
    private readonly Player _player = new();
    /// <summary>
    /// The text has to be at least as long as NameField.Longest, or the range throws.
    /// </summary>
    private readonly string _name = "Maximiliana Konstantina von der Seebruck"[..NameField.Longest];

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_longest_names_can_be_read()
    {
        _player.StartNewGame().Name = _name;
        Pet.AdoptPetCheat("Dog");
        Pet dog = VillagerManager.Instance.Pets[0];
        dog.Name = _name;
        dog.StartAbandonPet();
        AssertWhole();

        CollegeScreenAnimated farewell = ScreenManager.Instance.GetScreenInstance<CollegeScreenAnimated>();
        farewell.SetData(_name);
        farewell.Open();
        AssertWhole();

        VillagerSelectionAndReportController.SelectedPet = dog;
        NewMenuController.instance!.openPetProfileUpgradeMenu();
        AssertWhole();

        _player.Click("uiHudBank");
        // The name is in the tooltip here, not in the window, so the test hovers and waits for the
        // text.
        _player.Hover(_player.TopWindow!.Owner.GetInChildren<Tooltip>()!);
        _player.WaitFor(_name + "'s daily pay");
    }

    private void AssertWhole()
    {
        _player.Wait(1);
        Assert.True(_player.SeesPartOf(_name));
        Assert.Empty(LookFaults.Find(_player.TopWindow));
        _player.CloseWindow();
    }
}
