/*
 * Lists what a player can be busy with when something else falls due: dragging, choosing, writing,
 * looking at a window or leaving the house. InterruptedPlay asks Allows whether a pair makes sense
 * and then runs Play, which has to call the given action exactly once, at the moment that is to
 * stay undisturbed. The helpers Drag, Click and Write build the common kinds, and the last entries
 * are made from Opener.All, one for each opener. Targets are given as functions, so they are
 * looked up in the game that is being played and not when the list is built.
 */
using Engine;
using Engine.Interface;
using Screens;

namespace Harness.Interruptions;

/// <summary>Something that the player is in the middle of.</summary>
/// <param name="Play">Begins it, calls the action, in which something else falls due, and ends it.</param>
internal sealed record Situation(string Name, Action<Player, Action> Play)
{
    private const string Sofa = "CouchTwoSeatBlue";

    public static readonly Situation[] All =
    [
        Drag("a person", static _ => Opener.Child),
        Drag("a pet", static _ => Opener.Pet),
        Drag("lifted furniture", static _ => LiftSofa()),
        Drag("new furniture", static player => player.FindInBar(Sofa)),
        Drag("medicine", static player => player.FindInBar("Meds1")),
        Drag("praise", static _ => World.Find<PraiseButton>()!),
        Drag("the ground", static _ => Target.OnScreen(Screen.Size / 3)),
        new("decorating", static (_, meanwhile) =>
        {
            // Nothing is held or clicked here: the mode alone is what mustn't be disturbed.
            InventoryBar.IsDecorating = true;
            meanwhile();
        }),
        Click("chosen medicine", static player => player.FindInBar("Meds1")),
        Click("chosen praise", static _ => World.Find<PraiseButton>()!),
        Write("a person's name", static player => Select(player, Opener.Child)),
        Write("a pet's name", static player => Select(player, Opener.Pet)),
        Write("an heir's name", static _ => GameController.ReAdoptFamily()),
        Write("a suitor's name", static _ => MarriageScreen.CheatShow()),
        new("a question", static (player, meanwhile) =>
        {
            // Unlike in the dragging situations, the drop is over before the action runs, so the
            // question it raised is what the player has before them.
            player.Drag(LiftSofa(), GateIntObject.Instance!);
            meanwhile();
        }),
        Click("the furniture store", static _ => "uiHudStore", static _ => "uiStoreFurniture"),
        Click("the plan of rooms", static _ => "uiHudStore", static _ => "uiStoreHome", static _ => "uiRoomsRoom1"),
        Click("the settings", static _ => "uiHudMenu", static _ => "uiMenuSettings"),
        Click("the family tree", static _ => "uiHudMenu", static _ => "uiTreeTitle"),
        new("a closed game", static (player, meanwhile) =>
        {
            // The opener falls due just before the game is closed, so it has to outlast the
            // loading and come afterwards.
            player.Click("uiHudMenu");
            meanwhile();
            player.ComeBackAfter(TimeSpan.FromMinutes(1));
        }) { IsStart = true },
        new("a game behind other windows", static (player, meanwhile) =>
        {
            player.Click("uiHudMenu");
            meanwhile();
            World.Pause(paused: true);
            // The time passes while the game is paused, so it meets the whole gap at once when it
            // goes on.
            player.Game.Time.Advance(600);
            World.Pause(paused: false);
            // Waits for the loading to begin before waiting for its end. With the second wait
            // alone, the old house would still be ready and the situation would end too early.
            player.WaitUntil(static () => HeadlessGame.IsBetweenScenes || !GameController.Ready);
            player.WaitUntil(static () => GameController.Ready && !HeadlessGame.IsBetweenScenes, seconds: 60);
        }) { IsStart = true },
        new("a nap", static (player, meanwhile) =>
        {
            // The pause leads back to the menu by itself, and the player then has to enter the
            // house again.
            player.Click("uiHudMenu");
            meanwhile();
            GameSystem.PauseSimulation();
            player.WaitUntil(static () => HeadlessGame.IsInMenu && !HeadlessGame.IsBetweenScenes, seconds: 60);
            player.EnterHouse();
        }) { IsStart = true },
        new("a journey", static (player, meanwhile) =>
        {
            // Goes to the second house and back, because the opener is awaited at home.
            player.Click("uiHudTrip");
            meanwhile();
            player.Click("uiTravelResort");
            player.WaitUntil(static () => GameController.IsSecondHouse() && !HeadlessGame.IsBetweenScenes, seconds: 60);
            player.Wait(2);
            GameControlAccess.GotoGame();
            player.WaitUntil(static () => GameController.Ready && !HeadlessGame.IsBetweenScenes, seconds: 60);
        }) { IsStart = true },
        .. Opener.All.Select(static first => new Situation($"{first.Name} that waits", (player, meanwhile) =>
            player.Drag(Opener.Child, Middle, () =>
            {
                // Both fall due while the child is held, so a window of either one that opens
                // during the watch shows up as a change.
                first.Happen();
                meanwhile();
            })) { First = first }),
    ];

    /// <summary>Whether the house is loaded anew in it.</summary>
    private bool IsStart { get; init; }

    /// <summary>What is due already.</summary>
    private Opener? First { get; init; }

    /// <summary>
    /// Windows are compared and not names, because IsOpen can't tell two openers with the same
    /// window apart: "an event that waits" is paired neither with "an event" nor with "a call".
    /// Without a First the window is compared with null and passes. An opener that a start forgets,
    /// such as "a prize", is left out where the house is loaded anew, such as in "a nap", since it
    /// could never come.
    /// </summary>
    public bool Allows(Opener due) => due.Window != First?.Window && !(due.IsForgotten && IsStart);

    private static Target Middle => Target.OnScreen(Screen.Size / 2);

    /// <summary>
    /// The action is handed to the drag itself, so it runs while the thing is still in the hand.
    /// </summary>
    private static Situation Drag(string name, Func<Player, Target> what) =>
        new("dragging " + name, (player, meanwhile) => player.Drag(what(player), Middle, meanwhile));

    private static Situation Click(string name, params Func<Player, Target>[] targets) => new(name, (player, meanwhile) =>
    {
        // Each target is looked up only after the click before it, since that click may be what
        // brings it up: "uiRoomsRoom1" is sought after "uiStoreHome".
        foreach (Func<Player, Target> target in targets)
            player.Click(target(player));
        meanwhile();
    });

    /// <summary>
    /// Leaves a name half typed. Describe reads the text of the fields and the focus, so a lost
    /// letter or a lost cursor counts as a change.
    /// </summary>
    private static Situation Write(string name, Action<Player> open) => new("writing " + name, (player, meanwhile) =>
    {
        open(player);
        player.WaitUntil(static () => World.Find<InputField>() is not null);
        player.Fill(World.Find<InputField>()!, "Half a na");
        meanwhile();
    });

    private static void Select(Player player, AbstractVillager one)
    {
        // The portrait button is told nothing about whom to show, so the choice must be made
        // before the click.
        VillagerSelectionAndReportController.SelectedAbstractVillager = one;
        player.Click("PortraitButton");
    }

    private static PlaceableInteractiveObject LiftSofa()
    {
        // Clears away the sofa of an earlier pair, as the game is shared, then decorates and puts
        // a new one down to be dragged.
        FurnitureInUse.RemoveAll();
        InventoryBar.IsDecorating = true;
        return FurnitureInUse.Put(FurnitureInUse.Take(Sofa));
    }
}
