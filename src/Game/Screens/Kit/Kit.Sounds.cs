using Engine;
using Engine.Interface;

public static partial class Kit
{
    private static (string Effect, int Frame) s_lastSound;

    static Kit() => Statics.OnReset(static () => s_lastSound = default);

    /// <summary>
    /// Plays a UI sound, once for several windows that open or close at the same time. Does nothing until the sounds are loaded.
    /// </summary>
    public static void Sound(string effect, float volume = 1)
    {
        if (!SoundController.IsReady || s_lastSound == (effect, Clock.Frame))
            return;
        s_lastSound = (effect, Clock.Frame);
        SoundController.PlayEffect(effect, volume, 0, 1);
    }

    /// <summary>Adds a sound to a button or toggle.</summary>
    /// <param name="off">Played when a toggle turns off; empty uses the same sound.</param>
    public static T WithSound<T>(this T control, string effect = "Tap", string off = "") where T : Selectable
    {
        control.Owner.Add(new SoundPlayer
        {
            EffectCollection = effect,
            EffectSecondaryCollection = off,
            trigger = SoundPlayer.Trigger.OnUITap,
            stopTrigger = SoundPlayer.Trigger.None,
        });
        return control;
    }
}
