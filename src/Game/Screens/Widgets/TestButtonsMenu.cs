using System.Collections;
using CheatsMenu.Attributes;
using Engine;
using Engine.Interface;

namespace Screens;

/// <summary>A developer's window that sends a typed text as an island event or a deep link, or shows the item of that id.</summary>
public sealed class TestButtonsMenu : AbstractScreen
{
    private InputField _input = null!;
    private GenerationPanel _item = null!;

    [Cheat("Show Test Buttons", "ScreenManager")]
    public static void CheatShow() => NewMenuController.OpenScreen<TestButtonsMenu>();

    protected override void Layout()
    {
        _item = GenerationPanel.Make();
        _item.Owner.Add<UIDragAndDrop>();
        this.With(
            Popup(
                Kit.Window(Accent.None, 0,
                    (_input = Kit.Field("Event, link or item", ShowItem, limit: 0)).Top(54, 34, 30, 30),
                    Kit.Button("Island event", Theme.Teal, IslandEventTest).At(30, 110, 180, 56),
                    Kit.Button("Deep link", Theme.Teal, DeepLinkTest).At(230, 110, 180, 56),
                    Kit.Button("Wait", Theme.Sand, () => StartRoutine(MultiPopTest())).At(430, 110, 180, 56)).At(320, 400, 640, 200),
                Kit.Close(Close).At(935, 387, 42, 42)),
            _item.Pin(0.5f, 0.5f, 0, 110, 240, 220).Hidden());
    }

    private static IEnumerator MultiPopTest()
    {
        yield return Wait.For(0.5f);
    }

    private void IslandEventTest()
    {
        Log.Info($"island event id is {_input.Text}");
        EventManager.Game.OnIslandEventTriggered(_input.Text);
    }

    private void DeepLinkTest()
    {
        Log.Info($"deep link text is {_input.Text}");
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", _input.Text);
    }

    private void ShowItem(string id)
    {
        IStoreItem? item = DataStorage.GetStoreItem(id);
        _item.Owner.SetActive(item is not null);
        if (item is not null)
            _item.SetInfo(item);
    }
}
