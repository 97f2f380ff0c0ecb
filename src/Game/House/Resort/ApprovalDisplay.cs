using Engine;
using Engine.Interface;
using Screens;

/// <summary>
/// The resort's approval with its trend. At home it shows once the family has been to the resort. A click explains what it depends on.
/// </summary>
public sealed class ApprovalDisplay : Component
{
    private Panel _pill = null!;
    private Label _number = null!;
    private Image _arrow = null!;
    private (int Approval, string Arrow) _shown = (-1, "");

    /// <summary>About 124 wide and 34 high.</summary>
    public static RectTransform Create()
    {
        var display = new ApprovalDisplay();
        display._pill = Kit.Pill("approval", out display._number).Tooltip("uiStoreApproval");
        display._pill.Owner.Add<Button>().WithSound().Clicked = static () => NewMenuController.OpenScreen<ResortApprovalTutorial>();
        display._arrow = Kit.Picture().Pin(1, 0.5f, -6, 0, 24, 24).Hidden();
        display._number.Fill(30, 0, 30, 0);
        RectTransform place = Kit.Group(display._pill.With(display._arrow).Fill().Hidden());
        place.Owner.Add(display);
        return place;
    }

    protected override void OnLateFrame()
    {
        ApprovalController? controller = ApprovalController.Instance;
        _pill.Owner.SetActive(controller is not null && GameController.IsOwnedHouse() && GameSave.ResortVisited);
        (int Approval, string Arrow) now = (Math.Max(0, (int)GameSave.ResortApproval), controller?.Arrow ?? "");
        if (now == _shown)
            return;
        _shown = now;
        _number.ShowAmount(now.Approval);
        _arrow.Owner.SetActive(now.Arrow.Length > 0);
        if (now.Arrow.Length > 0)
            _arrow.Show(now.Arrow);
    }
}
