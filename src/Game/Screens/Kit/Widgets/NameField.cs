using Engine.Interface;

/// <summary>The rule for names that the player gives: they hold no banned word.</summary>
internal static class NameField
{
    /// <summary>Tells the player if the name in the field can't be taken.</summary>
    public static bool Accepts(InputField field, bool mayBeBlank)
    {
        if ((mayBeBlank || !string.IsNullOrWhiteSpace(field.Text)) && !Utils.PossiblyContainsBadWords(field.Text))
            return true;
        field.Owner.Get<TextBox>()?.Refuse();
        AlertPop.ShowAlert("badWord", "AP_BadName_Title", "AP_BadName_Msg");
        return false;
    }
}
