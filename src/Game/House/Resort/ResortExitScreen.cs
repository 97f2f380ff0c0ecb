using Engine.Interface;
using Screens;

/// <summary>Asks whether to leave the resort for home.</summary>
public sealed class ResortExitScreen : AbstractScreen
{
    public void BackBtnHandler() => Close();

    public void GoHomeHandler()
    {
        if (PlayFabClientPlugin.TellIfNothingCanBeStored())
            return;
        SoundController.PlayEffect("CarVroom");
        VillagerSelectionAndReportController.ClearVillagerSelection();
        GameControlAccess.GotoGame();
        CloseImmediately();
    }

    protected override void Layout()
    {
        this.With(Popup(Kit.Notice(Accent.Post, "home", Theme.Mustard, out Label message,
            Kit.Button("uiResortStay", Theme.Sand, BackBtnHandler),
            Kit.Button("uiTravelHome", Theme.Teal, GoHomeHandler).Named("GoHome")).At(442, 224, 396, 262)));
        message.Text = Utils.Localize("uiTravelHomeAsk");
    }
}
