using Metadata;
using PluginIntegration.AdNetworks;

namespace Screens;

/// <summary>A letter that came to the household, with up to two answers.</summary>
public abstract partial class LetterScreen : AbstractScreen
{
    private EmailMessage _type;
    private bool _inputLock;

    public string Content => emailText.Text;

    /// <summary>Whether it offers two answers right now.</summary>
    public bool IsAsking => ButtonB.Owner.ActiveSelf;

    public void SetData(EmailMessage type, string content)
    {
        WriteOnPaper(content);
        Await(type, Utils.Localize("eOK"));
    }

    public override void Open()
    {
        base.Open();
        AnalyticSystem.ReportEvent("EMAIL.Opened", "Email", _type.ToString());
    }

    public override void Close()
    {
        base.Close();
        AdNetworkController.TryShowInterstitial();
    }

    public void ChoiceA() => Choose(0);

    public void ChoiceB() => Choose(1);

    /// <summary>Applies the answer to an event, and ends with <see cref="TellOutcome"/>.</summary>
    public virtual void HandleEventChoice(int choice) => Close();

    /// <summary>Shows an event with its answers.</summary>
    protected void Tell(EmailMessage type, EventText text)
    {
        ShowMonitor(text);
        WriteOnMonitor(text.Desc);
        Await(type, text.ChoiceA, text.ChoiceB);
    }

    /// <summary>Shows what came of an answer, or closes if there is no text for it.</summary>
    protected void TellOutcome(EventText text, int choice)
    {
        if (text.Result(choice) is not { Length: > 0 } result)
        {
            Close();
            return;
        }

        WriteOnMonitor(result);
        Await(EmailMessage.None, Utils.Localize("eOK"));
        Open();
    }

    private void Await(EmailMessage type, string firstAnswer, string secondAnswer = "")
    {
        _type = type;
        _inputLock = false;
        ShowAnswers(firstAnswer, secondAnswer);
    }

    private void Choose(int choice)
    {
        if (_inputLock)
            return;
        if (_type is EmailMessage.IslandEvent or EmailMessage.ResortEvent or EmailMessage.ResortPeepEmail)
        {
            _inputLock = true;
            HandleEventChoice(choice);
        }
        else
        {
            Close();
        }
    }
}
