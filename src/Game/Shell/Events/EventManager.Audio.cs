public static partial class EventManager
{
    /// <summary>Sound engine and volumes.</summary>
    public static class Audio
    {
        public static event VoidDelegate? SoundControllerReady;
        public static void OnSoundControllerReady() => SoundControllerReady?.Invoke();

        /// <summary>The music volume; 0 or below stops the music.</summary>
        public static event FloatDelegate? MusicToggled;
        public static void OnMusicToggled(float value) => MusicToggled?.Invoke(value);

        /// <summary>The volume of effects; 0 or below silences them.</summary>
        public static event FloatDelegate? SoundToggled;
        public static void OnSoundToggled(float value) => SoundToggled?.Invoke(value);

        public static event StringDelegate? MusicFinished;
        public static void OnMusicFinished(string id) => MusicFinished?.Invoke(id);
    }
}
