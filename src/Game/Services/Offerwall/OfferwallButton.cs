using Engine;
using Engine.Interface;

/// <summary>Opens the offer wall, and is shown only while one is ready.</summary>
public sealed class OfferwallButton : Component
{
    private Button _button = null!;
    private string _placementName = "";

    /// <summary>If set, it is told of changes and decides about showing the button.</summary>
    public Action<bool>? OnStateChanged { get; set; }

    /// <param name="placementName">Reported when the wall opens.</param>
    public static OfferwallButton Make(string placementName)
    {
        var made = new OfferwallButton { _placementName = placementName };
        made._button = Kit.Button("uiOfferwall", Theme.Plum, made.Open, "coin").Fill().Hidden();
        Kit.Group(made._button).Owner.Add(made);
        return made;
    }

    public void SetShown(bool isShown) => _button.Owner.SetActive(isShown);

    protected override void OnStart()
    {
        OfferwallController.OfferwallAvailabilityChangedEvent += Apply;
        Apply(OfferwallController.IsOfferwallAvailable);
    }

    protected override void OnRemoved() => OfferwallController.OfferwallAvailabilityChangedEvent -= Apply;

    private void Apply(bool isAvailable) => (OnStateChanged ?? SetShown)(isAvailable);

    private void Open() => OfferwallController.Instance.ShowOfferwall(_placementName);
}
