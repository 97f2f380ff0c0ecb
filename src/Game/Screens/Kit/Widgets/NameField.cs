using Engine.Interface;

/// <summary>The rules for names that the player gives: how long they may be, and that they hold something, but no banned word.</summary>
internal static class NameField
{
    /// <summary>Longer ones fit into no window that tells of somebody.</summary>
    public const int Longest = 40;

    /// <summary>Tells the player if the name in the field can't be taken.</summary>
    public static bool Accepts(InputField field)
    {
        if (!string.IsNullOrWhiteSpace(field.Text) && !Utils.PossiblyContainsBadWords(field.Text))
            return true;
        field.Owner.Get<TextBox>()?.Refuse();
        AlertPop.ShowAlert("badWord", "AP_BadName_Title", "AP_BadName_Msg");
        return false;
    }
}
