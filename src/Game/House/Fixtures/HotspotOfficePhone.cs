using Engine;

/// <summary>The telephone; it rings while a call is pending.</summary>
public sealed class HotspotOfficePhone : StationaryInteractiveObject
{
    private const string Ringing = "PhoneRinging";

    public SoundSource? phoneRing;

    // A source is reused as soon as it stops playing.
    private bool IsHeard => phoneRing.Ref() is { Playing: true, soundInfo.ID: Ringing };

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
        bool rings = DataStorage.IsPhoneRinging;
        if (rings != PropIsActive(Ringing))
            Shake(rings);
        if (!rings)
            StopRinging();
        else if (!IsHeard)
            phoneRing = PlaySound(Ringing, ignoreLoc: false);
    }

    // Else it would ring on in the next place.
    protected override void OnDisabled() => StopRinging();

    private void StopRinging()
    {
        if (IsHeard)
            phoneRing!.Stop();
        phoneRing = null;
    }

    private void Shake(bool rings)
    {
        if (rings)
            ActivateProp(Ringing);
        else
            DeactivateProp(Ringing);
    }
}
