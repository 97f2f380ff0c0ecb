/*
 * Offers a player who answered no the choice between writing to support and declining. SetData has
 * to run before the menu opens, as it stores the trigger for the report and counts the showing.
 * Both buttons and the back key end in Answer, which reports the choice and closes the menu.
 */
using System.Runtime.InteropServices;
using Engine.Interface;
using Screens;

/// <summary>Asks a player who doesn't like the game to write and say why.</summary>
public sealed class RatingPromptMenu : AbstractScreen
{
    private const string PopupId = "FEEDBACK", Ticket = "Hearthvale Feedback Ticket R-GPlay";

    public string PreviousTrigger { get; private set; } = "";

    /// <param name="previousTrigger">What led to the rating question.</param>
    public void SetData(string previousTrigger)
    {
        PreviousTrigger = previousTrigger;
        // RatingReport reads this count under the same id, so the reported number includes the
        // present showing.
        GameSave.IncPopupCount(PopupId, 1);
    }

    public void AskForFeedBack()
    {
        // Gives support the player's id, version and system, above a line that separates them from
        // the player's own words.
        string body = $"{Ticket}\nUser ID: {GameSave.UUID} version: {DataStorage.VersionString} bundle: {DataStorage.VersionBundle} "
            + $"deviceModel: {RuntimeInformation.OSDescription}\n========================\n\n"
            + "Please tell us what we can do to improve your enjoyment of the game.\n\n";
        SupportLetter.Send($"{Ticket} {GameSave.UUID}", body);
        Answer("FEEDBACK.PROMPT.YES", "CS e-mail");
    }

    /// <summary>The player would rather not write.</summary>
    public void ShowPrompt() => Answer("FEEDBACK.PROMPT.NO", "ignored");

    /// <summary>
    /// Going back counts as declining and is reported as such.
    /// </summary>
    public override void OnBackPressed() => ShowPrompt();

    protected override void Layout()
    {
        this.With(Popup(Kit.Notice(Accent.Post, "mail", Theme.Sky, out Label message,
            Kit.Button("uiRatingLater", Theme.Sand, ShowPrompt),
            Kit.Button("uiRatingWrite", Theme.Teal, AskForFeedBack)).Middle(440, 240)));
        message.Text = Utils.Localize("uiRatingFeedback");
    }

    private void Answer(string eventName, string result)
    {
        RatingReport.Send(eventName, PopupId, PreviousTrigger, result);
        Close();
    }
}
