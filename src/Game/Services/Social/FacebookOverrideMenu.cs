using Screens;

/// <summary>Asks which of two households to go on with, when a social account belongs to another one.</summary>
public partial class FacebookOverrideMenu : AbstractScreen
{
    /// <param name="overrideType">Begins the keys of the texts.</param>
    /// <param name="overrideAction">True to take the other household.</param>
    public void SetData(string overrideType, Action<bool> overrideAction)
    {
    }
}
