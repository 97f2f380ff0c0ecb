namespace Screens;

/// <summary>Tells an event, offers one or two answers and then shows what came of the answer. It takes one event only.</summary>
public abstract partial class EventPopup : AbstractScreen
{
    /// <summary>Whether it has taken its event.</summary>
    protected bool locked;

    /// <summary>Whether the answer has been given.</summary>
    protected bool eventImpacted;

    public string Message => messageText.Text;

    /// <summary>Whether it offers two answers right now.</summary>
    public bool IsAsking => optionBButton.Owner.ActiveSelf;

    /// <param name="choice">0 for the first button, 1 for the second.</param>
    public abstract void OptionSelected(int choice);

    /// <summary>What happened can't be undone: a question wants its answer, and a bill has to be paid.</summary>
    public override void OnBackPressed()
    {
        if (IsAsking)
            Kit.Sound("Denied");
        else
            OptionSelected(0);
    }

    public void SetReturnedMessage(string title, string message)
    {
        titleText.Text = title;
        Write(message);
    }

    /// <summary>Fills the window; the caller opens it. The picture is the stage that has the event's id.</summary>
    protected void Ask(EventText text, Villager person, Villager? second, bool hasTwoAnswers, EventLook look)
    {
        locked = true;
        Dress(text.Title, look);
        _stage.Play(text.Id, StageCast.Of(person, second, look.IsHaunted));
        optionAButton.Face().Text = text.ChoiceA;
        optionBButton.Face().Text = text.ChoiceB;
        optionBButton.Owner.SetActive(hasTwoAnswers);
        Write(text.Desc);
    }

    /// <summary>Leaves one button and an empty page, for <see cref="SetReturnedMessage"/> to fill.</summary>
    protected void ShowOutcome()
    {
        optionBButton.Owner.SetActive(false);
        optionAButton.Face().Text = Utils.Localize("Continue");
        SetReturnedMessage("", "");
        Open();
    }
}
