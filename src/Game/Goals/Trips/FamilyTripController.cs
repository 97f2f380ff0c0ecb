/// <summary>Runs a family trip.</summary>
public partial class FamilyTripController : GameScreen
{
    public static FamilyTripController Instance { get; private set; } = null!;

    public override GameScenes GameScene => GameScenes.FAMILYTRIP;

    /// <summary>The trip that is being started or was last run.</summary>
    public TripEventDefinition CurrentEventDefinition { get; set; } = new();

    /// <summary>Whether the cooldown after the last trip is still running.</summary>
    public static bool ActiveCooldownApplied() => false;

    public void UpdateCooldownTimer()
    {
    }

    public static void BuyToBypassCooldown()
    {
    }

    public void UpdateCurrenciesDisplay()
    {
    }

    protected override void OnWake() => Instance = this;

    protected override void OnRemoved() => OnDestroyed();
}
