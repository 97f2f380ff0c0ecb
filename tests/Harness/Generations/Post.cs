/*
 * Sends the first adult to the computer for a waiting email, or else to a ringing phone. While
 * mail waits the phone isn't looked at, even if nobody can be sent.
 */
using Engine;
using Metadata;

namespace Harness.Generations;

/// <summary>Has somebody read the mail and answer the phone.</summary>
internal sealed class Post(FamilyPlay play) : Chore(play)
{
    public override double Every => 0.5;

    public override void Do()
    {
        if (DataStorage.GetEmailMessage() != EmailMessage.None)
            Send(World.Find<HotspotComputers>(), "ReadingEmail");
        else if (DataStorage.IsPhoneRinging)
            Send(World.Find<HotspotOfficePhone>(), "UsingPhone");
    }

    private void Send(InteractiveObject? place, string plan)
    {
        // Somebody already on this plan keeps a second from being sent.
        if (IsThere(place) && !Family.Exists(one => one.GetCurrentPlanId() == plan) && Adults.FirstOrDefault() is { } adult)
            Play.Send(adult, place!);
    }
}
