using Metadata;
using PluginIntegration.AdNetworks;

namespace Screens;

/// <summary>A letter that came to the household, with up to two answers.</summary>
public abstract partial class LetterScreen : AbstractScreen
{
    private EmailMessage _type;

    public string Content => emailText.Text;

    public void SetData(EmailMessage type, string content)
    {
        _type = type;
        Write(content);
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

    public virtual void ChoiceA() => Close();

    public virtual void ChoiceB() => Close();

    /// <summary>Shows an event, using the text keys derived from its id.</summary>
    protected void Tell(EmailMessage type, string id, Villager? about)
    {
        string stem = "eEvent" + id;
        string content = $"{Utils.Localize(stem + "Title")}\n\n{Utils.Localize(stem + "Desc")}".Replace(
            "[name]",
            about?.FirstName,
            StringComparison.Ordinal);
        SetData(type, about is null ? content : Utils.LocalizeGenderReplace(content, about.Gender));
        if (!Utils.CanLocalize(stem + "ChoiceA"))
            return;

        ButtonB.Owner.SetActive(true);
        ButtonAText.Text = Utils.Localize(stem + "ChoiceA") ?? "";
        ButtonBText.Text = Utils.Localize(stem + "ChoiceB") ?? "";
    }
}
