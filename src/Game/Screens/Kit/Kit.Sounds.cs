using Engine.Interface;

public static partial class Kit
{
    /// <summary>Plays an effect of the interface. Before sounds are loaded there is silence.</summary>
    public static void Sound(string effect, float volume = 1)
    {
        if (SoundController.IsReady)
            SoundController.PlayEffect(effect, volume, 0, 1);
    }

    /// <summary>Gives a button or switch its sound, whatever it does.</summary>
    /// <param name="off">What a switch plays when it goes off; empty is the same again.</param>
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
