using System.Text;
using Engine;
using Engine.Interface;
using Screens;

namespace Harness;

public sealed partial class Player
{
    /// <summary>A reward window shows one prize after the other, each for a press of Escape.</summary>
    private const int MostPrizes = 10;

    /// <summary>Types into whatever has the focus.</summary>
    public void Type(string text)
    {
        foreach (Rune character in text.EnumerateRunes())
            Send(InputEvent.Typed(character.Value));
        Check();
    }

    /// <summary>Clicks a text field and replaces what it holds.</summary>
    public void Fill(Target field, string text)
    {
        Click(field);
        if (Focus.Current is not InputField)
            throw Game.Failure($"{field} is no text field.");
        Send(InputEvent.Down(Key.Control));
        Strike(Key.A);
        Send(InputEvent.Up(Key.Control));
        Strike(Key.Backspace);
        Type(text);
    }

    public void Press(Key key)
    {
        Strike(key);
        Wait(FadeSeconds);
    }

    public void PressEscape()
    {
        // The game ignores the key for a moment after an alert has closed.
        Await(() => TopWindow is AlertPop || !AlertPop.IsShowing(), Patience, "the last alert to go");
        Press(Key.Escape);
    }

    /// <summary>Leaves the top window with Escape, and fails if it stays.</summary>
    public void CloseWindow()
    {
        Component window = TopWindow ?? throw Game.Failure("No window is open.");
        // A window that opened by itself can be read first.
        Await(() => window.Owner.Get<CanvasGroup>() is not { Interactable: false }, Patience, $"{window.GetType().Name} to take input");
        PressEscape();
        for (int prizes = 1; prizes < MostPrizes && window is BasicRewardPopup && !Watch(IsClosed, Patience); prizes++)
            PressEscape();
        WaitUntil(IsClosed, Patience, $"Escape to close {window.GetType().Name}");

        bool IsClosed() => !ReferenceEquals(TopWindow, window);
    }

    private void Strike(Key key)
    {
        Send(InputEvent.Down(key));
        Send(InputEvent.Up(key));
    }

    private void Send(InputEvent input)
    {
        Game.Send(input);
        Game.Tick();
    }
}
