public enum OfferFormat { Offerwall = 0, Other }

/// <summary>Where an offer wall comes from. It answers by calling the controller's handlers, on the main thread.</summary>
public interface IOfferwallService
{
    /// <summary>Records that the player agrees to the use of their data.</summary>
    void GrantConsent();

    void Start(string appId, string userId, string securityToken, OfferwallController listener);

    /// <summary>Asks for a wall to show.</summary>
    void RequestOffers();

    void ShowOffers();

    /// <summary>Asks what the player has earned since the last request.</summary>
    void RequestCurrency();
}
