/*
 * Clears the screen for the simulated player, so that the chores can go on. FamilyPlay and the
 * chores reach it through FamilyPlay.Answer. Give works in rounds: it deals with one thing on
 * screen, waits a moment and looks again, until it finds nothing more that it knows. Answer
 * chooses the clicks by the type of the top window, and what scenes and letters tell goes to the
 * Diary and the Chronicle while they are still open.
 */
using Engine;
using Engine.Interface;
using Screens;

namespace Harness.Generations;

/// <summary>Reads and answers whatever is on screen.</summary>
internal sealed class Answers(FamilyPlay play)
{
    /// <summary>
    /// Counts rounds of Give, not windows alone: a tutorial hint, a reached goal or an open
    /// inventory bar uses up a round too.
    /// </summary>
    private const int MostWindows = 40;

    /// <summary>In the order in which the player prefers them.</summary>
    private static readonly string[] s_alertAnswers = ["eOK", "OK", "eSayYes", "Continue", "eSayNo", "eCancel"];

    private Player Player => play.Player;

    public void Give()
    {
        for (int i = 0; i < MostWindows; i++)
        {
            // What the last click opened or closed needs a moment to show; without the wait, the
            // same window could be answered twice.
            if (i > 0)
                Player.Wait(0.3);
            if (Player.CanClick("uiTutorialDone"))
                Player.Click("uiTutorialDone");
            else if (Player.TopWindow is { } window)
                Answer(window);
            else if (Player.CanClick("GoalReached"))
                Player.Click("GoalReached");
            else if (InventoryBar.IsNotNull() && InventoryBar.Instance.IsVisible && Player.CanClick("uiSettingsDone"))
                Player.Click("uiSettingsDone");
            else
                return;
        }

        // Reached when forty rounds have each found something to do. It is noted as a fault and
        // not thrown, so the caller goes on.
        play.Diary.Blame($"The windows don't end; the last is {Player.TopWindow?.GetType().Name}.");
    }

    private void Answer(Component window)
    {
        switch (window)
        {
            case AdoptionScreen:
                Player.Click(Player.CanClick("uiHeirAccept") ? "uiHeirAccept" : "uiAdoptAccept");
                Player.Wait(2);
                break;
            case MarriageProfileScreen:
                Player.Click(FamilyPlay.Family[0].Gender == VillagerGender.male ? "uiDatingWoman" : "uiDatingMan");
                Player.Click("uiDatingSearch");
                break;
            case MarriageScreen:
                Player.Click("uiMarryAccept");
                play.Diary.Note("marries");
                break;
            case FamilyTreeScreen:
                ContinueFamily();
                break;
            case EventPopup or LetterScreen:
                Read();
                break;
            case ChooseRewardPopup:
                Player.Click("uiRewardThisOne");
                break;
            case RoulettePopup:
                Player.Click("uiWheelSpin");
                // While the popup is still on top, the next round would click the spin button
                // again.
                Player.WaitUntil(() => Player.TopWindow is not RoulettePopup);
                break;
            case AnimatedScreenBase scene:
                // A DeathScreenAnimated is noted as "Death".
                play.Diary.Note(scene.GetType().Name.Replace("ScreenAnimated", "", StringComparison.Ordinal));
                Player.Wait(1);
                play.Chronicle.Watch(scene);
                Player.Click(Target.OnScreen(Screen.Size / 2));
                break;
            case AlertPop:
                Confirm();
                break;
            default:
                if (Player.CanClick("CloseCross"))
                    Player.Click("CloseCross");
                else
                    Player.CloseWindow();
                break;
        }
    }

    private void Read()
    {
        string text = TextsOf(Player.TopWindow!);
        play.Diary.Note("reads: " + text);
        // The first text longer than three characters names the story: "Storm | A tree fell"
        // counts as "Storm".
        play.Novelties.Meet("stories", text.Split(" | ")[0]);
        if (Player.TopWindow is LetterScreen letter)
            play.Chronicle.Read(letter);
        if (Player.CanClick("AnswerA"))
            Player.AnswerEvent();
        else
            Player.CloseWindow();
    }

    private void Confirm()
    {
        play.Diary.Note("is told: " + TextsOf(Player.TopWindow!));
        // Goes by the order of the list, not of the buttons: with both eSayYes and eSayNo on
        // screen, it says yes.
        if (Array.Find(s_alertAnswers, answer => Player.CanClick(answer)) is { } answer)
            Player.Click(answer);
        else
            // Of other questions, the last answer changes nothing.
            Player.Click(Player.TopWindow!.Owner.GetAllInChildren<Button>().Last(button => Player.CanClick(button)));
    }

    /// <summary>Has a child take over, when there is one to take over and a parent has died.</summary>
    private void ContinueFamily()
    {
        List<VillagerRecord> children = GameSave.FamilyTree.GetChildren();
        if (Player.CanClick("uiTreeNext"))
        {
            Player.Click("uiTreeNext");
        }
        else if (Player.CanClick("uiTreeCancel") && children.Find(child => !child.isDead) is { } heir)
        {
            // The count includes children who have died, while the heir is the first in the list
            // who lives.
            play.Diary.Note($"{heir.mName} takes over, of {children.Count} children");
            Player.Click(World.FindAll<FamilyTreeFace>()
                .Last(face => face.Record is VillagerRecord record && record.uniqueID == heir.uniqueID));
        }
        else
        {
            Player.Click("CloseCross");
        }
    }

    /// <summary>
    /// Short labels are left out: "OK" and "Yes" are dropped, "Back" stays.
    /// </summary>
    private static string TextsOf(Component window) =>
        string.Join(" | ", window.Owner.GetAllInChildren<Label>().Select(label => label.Text).Where(static text => text.Length > 3));
}
