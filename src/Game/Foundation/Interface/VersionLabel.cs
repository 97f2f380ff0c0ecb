using Engine;
using Engine.Interface;

/// <summary>Tells whoever reports a fault which game and which player it was.</summary>
public sealed class VersionLabel : Component
{
    public Label m_label = null!;

    protected override void OnEnabled()
    {
        string id = GameSave.UUID is { Length: > 0 } known ? known : Preferences.GetText("storedID");
        m_label.Text = $"Version {ProgramVersion.Text}\nUserID: {id}\nHearthvale";
    }
}
