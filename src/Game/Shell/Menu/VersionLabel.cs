using Engine;
using Engine.Interface;

/// <summary>Shows the game version and player id, for bug reports.</summary>
public sealed class VersionLabel : Component
{
    public Label m_label = null!;

    protected override void OnEnabled()
    {
        string id = GameSave.UUID is { Length: > 0 } known ? known : Preferences.GetText("storedID");
        m_label.Text = $"Version {ProgramVersion.Text}\nUserID: {id}\nHearthvale";
    }
}
