using Screens;

/// <summary>Asks which of two households to go on with, when a social account belongs to another one.</summary>
public sealed partial class FacebookOverrideMenu : AbstractScreen
{
    private Action<bool>? m_overrideAction;

    /// <inheritdoc cref="SetData"/>
    public static void Ask(string overrideType, Action<bool> overrideAction)
    {
        FacebookOverrideMenu menu = ScreenManager.Instance.GetScreenInstance<FacebookOverrideMenu>();
        menu.SetData(overrideType, overrideAction);
        menu.Open();
    }

    /// <param name="overrideType">Prefix of the text keys.</param>
    /// <param name="overrideAction">True to take the other household.</param>
    public void SetData(string overrideType, Action<bool> overrideAction)
    {
        m_overrideAction = overrideAction;
        descriptionText.Text = Utils.Localize(overrideType + "Override_Msg");
        keepProgressText.Text = Utils.Localize(overrideType + "Override_Resume");
        overrideText.Text = Utils.Localize(overrideType + "Override_Override");
    }

    public void HandleOverride() => Answer(doOverride: true);

    public void HandleResume() => Answer(doOverride: false);

    private void Answer(bool doOverride)
    {
        Action<bool>? action = m_overrideAction;
        m_overrideAction = null;
        action?.Invoke(doOverride);
        Close();
    }
}
