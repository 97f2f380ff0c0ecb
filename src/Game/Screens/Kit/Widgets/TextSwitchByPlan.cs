using Engine;
using Engine.Interface;

/// <summary>A text that belongs to the account's price plan. Every account is on plan A.</summary>
public sealed class TextSwitchByPlan : Component
{
    private string planAString = "";
    private Label textField = null!;

    /// <param name="planAString">A text key.</param>
    public static Label Create(Label textField, string planAString)
    {
        textField.Owner.Add(new TextSwitchByPlan { textField = textField, planAString = planAString });
        return textField;
    }

    protected override void OnStart() => textField.Text = Utils.Localize(planAString) ?? "";
}
