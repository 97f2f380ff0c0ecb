using Engine;

/// <summary>The telephone; it rings while a call is pending.</summary>
public sealed class HotspotOfficePhone : StationaryInteractiveObject
{
    private const string Ringing = "PhoneRinging";

    public SoundSource? phoneRing;

    public override string ObserveMessage => DataStorage.IsPhoneRinging ? "ObserveRingingPhone" : base.ObserveMessage;

    public HotspotOfficePhone() => hotSpotPlanID = Decide;

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failreason = failicon = "";
        if (source is not Villager person)
            return "";
        if (WhyNot(person) is not { } reason)
            return "UsingPhone";
        Say(reason);
        return "";
    }

    protected override string? WhyNot(Villager person) =>
        person.DisplayAge() > VillagerInfo.GetAgeData().ageAdult ? null : "TooYoungToUsePhone";

    protected override void OnFrame()
    {
        // A source is reused as soon as it stops playing.
        bool isPlaying = phoneRing.Ref() is { Playing: true, soundInfo.ID: Ringing }, rings = DataStorage.IsPhoneRinging;
        if (rings != PropIsActive(Ringing))
            Shake(rings);
        if (rings)
        {
            if (!isPlaying)
                phoneRing = PlaySound(Ringing, ignoreLoc: false);
        }
        else if (isPlaying)
        {
            phoneRing!.Stop();
            phoneRing = null;
        }
    }

    private void Shake(bool rings)
    {
        if (rings)
            ActivateProp(Ringing);
        else
            DeactivateProp(Ringing);
    }
}
