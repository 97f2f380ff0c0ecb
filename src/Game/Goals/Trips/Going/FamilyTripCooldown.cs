using Engine;
using Engine.Interface;

/// <summary>A label that counts down the wait between two trips, and hides when that is over or no trip is on offer.</summary>
public sealed class FamilyTripCooldown : Component
{
    private Label _timer = null!;

    /// <summary>Whether it is counting. Setting it begins a wait, unless one runs.</summary>
    public bool StartTimer
    {
        get => Owner.ActiveSelf;
        set
        {
            if (value)
                FamilyTripController.StartCooldownTimer();
            Owner.SetActive(value && IsDue);
        }
    }

    private static bool IsDue => FamilyTripController.EventDefinition is not null && FamilyTripController.ActiveCooldownApplied();

    public static FamilyTripCooldown Create()
    {
        FamilyTripCooldown label = Kit.Make<FamilyTripCooldown>(nameof(FamilyTripCooldown));
        return label.With(Kit.Timer(out label._timer, icon: "hourglass").Tooltip("uiTripCooldownTitle").Fill());
    }

    protected override void OnFrame()
    {
        _timer.Text = Utils.GetShortenedTimeText(FamilyTripController.GetCooldownTimer());
        Owner.SetActive(IsDue);
    }
}
