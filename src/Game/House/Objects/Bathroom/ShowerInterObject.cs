using PluginIntegration.AdNetworks;

/// <summary>A bathroom's shower.</summary>
public partial class ShowerInterObject : BathroomFixture
{
    private const string Water = "Shower";
    private const int WorthAShower = 20;

    public override string GetObjectPlan(AbstractVillager villager, out Room? pRoom, out InteractiveObject? pObject)
    {
        pRoom = null;
        pObject = null;
        if (villager is not Villager person)
            return "";
        if (AnswerTrouble(person) is { } answer)
            return answer;
        if (WhyNot(person) is { } reason)
            return Refuse(person, reason);
        pRoom = myBathroom;
        if (!IsSemaphoreFree("", person.Identifier))
            return "ShowerFail";
        pObject = this;
        AdNetworkController.TryShowInterstitial();
        return "Shower";
    }

    /// <summary>Toggles the water. A person in the shower then stops showering.</summary>
    public override void Touched(GameInputControl handler)
    {
        if (PropIsActive(Water))
        {
            DeactivateProp(Water);
            SendOccupantAway();
        }
        else
        {
            ActivateProp(Water);
        }
    }

    protected override string? WhyNot(Villager person) => person.Dirtiness < WorthAShower ? "eSayStillClean" : null;
}
