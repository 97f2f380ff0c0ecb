using Harness.Checks;
using Screens;

namespace Harness.Careless;

/// <content>Clicks into windows that open by themselves, as somebody does who was about to click something else.</content>
public sealed partial class CarelessPlayer
{
    private const string SurpriseCheck = "SurprisedClick";

    /// <summary>Seconds until the surprised click.</summary>
    private const double Reaction = 0.07;

    private AbstractScreen? _seenWindow;

    private void MeetSurprises()
    {
        AbstractScreen? top = ScreenManager.Present?.TopScreen;
        if (ReferenceEquals(top, _seenWindow))
            return;
        _seenWindow = top;
        if (top is null || !_game.IsLeftAlone || KnownFaults.Names.Contains(SurpriseCheck))
            return;
        _game.Play(Reaction);
        if (AnyWidget() is not { } widget)
            return;
        Click(widget.Point, $"{widget.Name}, surprised by {top.GetType().Name},");
        if (top == null || top.IsClosing)
            throw _game.Fault($"{top?.GetType().Name} opened by itself and took the next click", SurpriseCheck);
    }
}
