using Engine;

/// <summary>Explains to a player in a browser why no films come.</summary>
public sealed class WebGlAdBlockWarning : Component
{
    private const string Message = "Ad blocking has been detected. Please allow ads to receive bonus coins for watching short videos.";

    public void AdblockDetectedHandler() => AlertPop.ShowAlert("isadblock", "AdBlock", Message);
}
