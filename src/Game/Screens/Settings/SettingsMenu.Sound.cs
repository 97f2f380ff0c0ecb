using Engine.Interface;

/// <content>Volumes and music tracks.</content>
public sealed partial class SettingsMenu
{
    private const float Silence = 0.01f;

    private int _trackNum;
    private float _musicPreviousVol;

    private void ShowSound()
    {
        onLoad = true;
        float music = SoundController.GetMusicVolume(), effects = SoundController.GetSFXVolume();
        musicSlider.Value = music;
        musicToggle.SetSilently(music > 0);
        effectsSlider.Value = effects;
        effectsToggle.SetSilently(effects > 0);
        bool isOwned = GameController.IsOwnedHouse() && MusicController.IsNotNull();
        int playing = isOwned ? Math.Max(0, MusicController.Instance.GetCurrentTrackIndex()) : -1;
        _trackToggles[0].Group!.AllowsNone = !isOwned;
        for (int i = 0; i < _trackToggles.Length; i++)
        {
            _trackToggles[i].Interactable = isOwned;
            _trackToggles[i].SetSilently(i == playing);
        }

        onLoad = false;
    }

    private void HandleEffectsToggle(bool isOn)
    {
        if (onLoad)
            return;
        if (isOn)
            MakeAudible(effectsSlider);
        SoundController.SetSFXVolume(isOn ? effectsSlider.Value : 0);
    }

    private void HandleEffectsSlider(float value)
    {
        if (!onLoad)
            SoundController.SetSFXVolume(effectsToggle.IsOn ? value : 0);
    }

    private void HandleMusicToggle(bool isOn)
    {
        if (onLoad)
            return;
        if (isOn)
            MakeAudible(musicSlider);
        SoundController.SetMusicVolume(isOn ? musicSlider.Value : 0);
        TrackChange(force: isOn);
    }

    private void HandleMusicSlider(float value)
    {
        if (onLoad)
            return;
        _musicPreviousVol = SoundController.GetMusicVolume();
        SoundController.SetMusicVolume(musicToggle.IsOn ? value : 0);
        if (value > Silence && _musicPreviousVol < Silence && !SoundController.IsPlayingMusic())
            TrackChange(force: true);
    }

    // A muted channel's slider is at zero when the window reopens, so raise it.
    private static void MakeAudible(Slider volume)
    {
        if (volume.Value < Silence)
            volume.SetSilently(1);
    }

    private void HandleTrack(bool isOn)
    {
        if (!onLoad && isOn)
            TrackChange(force: false);
    }

    /// <param name="force">Whether to restart the track even if it is already selected.</param>
    private void TrackChange(bool force)
    {
        if (!MusicController.IsNotNull())
            return;
        if (!GameController.IsOwnedHouse() && FamilyTripController.ThereIsCustomMusic())
        {
            if (force)
                MusicController.Instance.PlayMusicById(FamilyTripController.CustomMusicID());
            return;
        }

        if (Array.FindIndex(_trackToggles, static track => track.IsOn) is >= 0 and var chosen)
            _trackNum = chosen;
        if (force || MusicController.Instance.GetCurrentTrackIndex() != _trackNum)
            MusicController.Instance.PlayMusicByIndex(_trackNum);
    }
}
