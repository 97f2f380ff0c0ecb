using Engine;
using Engine.Interface;
using Game.Tests.Household;
using Screens;

namespace Game.Tests.Screens;

public sealed class SettingsMenuTests(TestHouse house) : IClassFixture<TestHouse>
{
    private (SettingsMenu Menu, Slider Volume, Toggle IsOn) Open()
    {
        SettingsMenu menu = ScreenManager.Instance.GetScreenInstance<SettingsMenu>();
        menu.Open();
        house.Live(0.5);
        return (menu, menu.Owner.GetAllInChildren<Slider>()[1], menu.Owner.GetAllInChildren<Toggle>()[1]);
    }

    private void Close(SettingsMenu menu)
    {
        menu.Close();
        house.Live(0.5);
    }

    [Fact]
    public void Escape_closes_the_house_rules_and_leaves_the_settings_open()
    {
        (SettingsMenu menu, _, _) = Open();
        menu.PrivacyPolicy();
        house.Live(0.5);
        Input.Push(InputEvent.Down(Key.Escape));
        Input.Push(InputEvent.Up(Key.Escape));
        house.Live(0.5);
        Assert.False(TOSMenu.Instance!.Owner.ActiveSelf);
        Assert.True(ScreenManager.Instance.ScreenIsOpen<SettingsMenu>());
        Close(menu);
    }

    [Fact]
    public void Music_that_was_switched_off_can_be_heard_again_after_the_window_was_closed()
    {
        (SettingsMenu menu, Slider volume, Toggle isOn) = Open();
        isOn.IsOn = false;
        volume.Value = 0.3f;
        Assert.Equal(0, SoundController.GetMusicVolume());
        isOn.IsOn = true;
        Assert.Equal(0.3f, SoundController.GetMusicVolume());
        isOn.IsOn = false;
        Close(menu);

        (menu, volume, isOn) = Open();
        Assert.False(isOn.IsOn);
        isOn.IsOn = true;
        Assert.Equal((1, 1, 1), (SoundController.GetMusicVolume(), volume.Value, GameSave.Settings!.music));
        Close(menu);
    }

    [Fact]
    public void The_track_that_plays_stays_lit_when_it_is_clicked()
    {
        (SettingsMenu menu, _, _) = Open();
        Toggle playing = menu.Owner.GetAllInChildren<ToggleGroup>()[0].Current!;
        playing.Submit();
        Assert.True(playing.IsOn);
        Close(menu);
    }

    [Fact]
    public void A_switch_is_heard_when_the_player_uses_it_and_not_when_the_game_sets_it()
    {
        (SettingsMenu menu, _, Toggle isOn) = Open();
        SoundController.SetSFXVolume(1);
        bool wasOn = isOn.IsOn;
        isOn.IsOn = !wasOn;
        Assert.Empty(Heard());
        isOn.Submit();
        isOn.Submit();
        Assert.Equal(["SwitchOff", "SwitchOn"], Heard().Order());
        Close(menu);

        static IEnumerable<string> Heard() =>
            World.FindAll<SoundSource>()
                .Where(source => source.Playing)
                .Select(source => source.soundInfo!.ID)
                .Where(id => id.StartsWith("Switch"));
    }
}
