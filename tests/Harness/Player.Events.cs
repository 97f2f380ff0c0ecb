using Screens;

namespace Harness;

public sealed partial class Player
{
    /// <summary>Answers the event in the popup or e-mail that is open, and clicks its outcome away.</summary>
    /// <param name="choice">0 for the first answer, 1 for the second.</param>
    public void AnswerEvent(int choice = 0)
    {
        WaitUntil(() => TopWindow is EventPopup or LetterScreen);
        var window = (AbstractScreen)TopWindow!;
        Click("Answer" + EventText.Letter(choice));
        Wait(0.6);
        if (ReferenceEquals(TopWindow, window))
            Click("AnswerA");
        WaitUntil(() => !ReferenceEquals(TopWindow, window));
    }
}
