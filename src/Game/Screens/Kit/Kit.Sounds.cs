using Engine.Interface;

public static partial class Kit
{
    /// <summary>Plays a UI sound. Does nothing until the sounds are loaded.</summary>
    public static void Sound(string effect, float volume = 1)
    {
        if (SoundController.IsReady)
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
