using Engine;
using Engine.Interface;

/// <summary>Opens the offer wall, and is shown only while one is ready.</summary>
public sealed class OfferwallButton : Component
{
    private Button _button = null!;
    private string _placementName = "";

    public delegate void StateEvent(bool isAvailable);

    /// <summary>If set, it is told of changes and decides about showing the button.</summary>
    public StateEvent? OnStateChanged { get; set; }

    /// <param name="placementName">Reported when the wall opens.</param>
    public static OfferwallButton Make(string placementName)
    {
        var made = new OfferwallButton { _placementName = placementName };
        made._button = Kit.Button("uiOfferwall", Theme.Plum, made.OfferwallButtonHandler, "coin").Fill().Hidden();
        Kit.Group(made._button).Owner.Add(made);
        return made;
    }

    public void SetShown(bool isShown) => _button.Owner.SetActive(isShown);

    public void OfferwallButtonHandler() => OfferwallController.Instance.ShowOfferwall(_placementName);

    protected override void OnStart()
    {
        OfferwallController.OfferwallAvailabilityChangedEvent += Apply;
        Apply(OfferwallController.IsOfferwallAvailable);
    }

    protected override void OnRemoved() => OfferwallController.OfferwallAvailabilityChangedEvent -= Apply;

    private void Apply(bool isAvailable) => (OnStateChanged ?? SetShown)(isAvailable);
}
