/*
 * Runs menus through their open and close animations, one transition at a time. The static methods
 * find the scene's controller and call ShowAnim or HideAnim, which update m_current and m_queue at
 * once and leave the waiting to a routine started by Move. WaitToShow lets the old menu finish
 * closing before the new one opens, while WaitToHide only closes. Both end in Rest, which lifts
 * the input blocker and the animating flag.
 */
using System.Collections;
using Engine;

/// <summary>
/// Shows one menu at a time. A replaced menu is queued and reopens later. No window of the game uses it: it is kept for callers outside.
/// New windows derive from <see cref="Screens.AbstractScreen"/>.
/// </summary>
public sealed partial class MenuController : Component
{
    /// <summary>
    /// Keeps a replaced menu with its parameters, so that HideAnim can show it again with the same
    /// ones.
    /// </summary>
    private sealed record MenuBaseQueue(MenuBase key, object[] parameters);

    private static readonly SceneInstance<MenuController> s_instance = new();

    private static MenuController? Instance => s_instance.Value;

    private readonly List<MenuBaseQueue> m_queue = [];
    private MenuBase? m_last, m_current;
    private object[] m_parameters = [];
    private SceneObject m_inputBlocker = null!;
    private Routine? _moving;
    private bool m_animating;

    /// <summary>
    /// Static events outlive a scene, so their subscribers are dropped on reset.
    /// </summary>
    static MenuController() => Statics.OnReset(() =>
    {
        MenuOpened = null;
        MenuFullyClosed = null;
    });

    public static event Action<MenuBase, object[]>? MenuOpened;

    public static event Action<MenuBase>? MenuFullyClosed;

    /// <summary>
    /// Ref makes a destroyed menu read as null, so callers need only a null check.
    /// </summary>
    public static MenuBase? Current => Instance?.m_current.Ref();

    /// <summary>Menus by the name that layouts ask for.</summary>
    public Dictionary<string, ObjectTemplate> m_prefabMenus { get; } = [];

    /// <param name="endOfQueue">Whether the replaced menu goes to the end of the queue or the front.</param>
    public static void Show(MenuBase menu, object[] parameters, bool endOfQueue)
    {
        if (Find("show") is { } controller)
            controller.ShowAnim(menu, parameters, endOfQueue);
    }

    public static void Show(string menuPrefabId, object[] parameters, bool endOfQueue) => ShowAndGet(menuPrefabId, parameters, endOfQueue);

    /// <summary>
    /// Gives null if there is no controller or no menu could be made. Otherwise the menu is
    /// returned at once, before its animation ends, and even if CanShow refused it.
    /// </summary>
    public static MenuBase? ShowAndGet(string menuPrefabId, object[] parameters, bool endOfQueue)
    {
        if (Find("show") is not { } controller || controller.CreatePrefabMenu(menuPrefabId) is not { } menu)
            return null;
        controller.ShowAnim(menu, parameters, endOfQueue);
        return menu;
    }

    public void ShowMenuFromPrefab(string menuPrefabId) => ShowAndGet(menuPrefabId, [], endOfQueue: false);

    /// <param name="menu">Null hides the current menu.</param>
    public static void Hide(MenuBase? menu) => Find("hide")?.HideAnim(menu);

    public static bool IsShowing() => Current?.Open == true;

    public static bool ShouldLockInput() => Current?.LockInput == true;

    /// <summary>Waiting menus and the current one.</summary>
    public static int QueueCount() => Instance is { } controller ? controller.m_queue.Count + (Current is null ? 0 : 1) : 0;

    public static bool IsAnimating() => Instance?.m_animating == true;

    public static void ClearQueue()
    {
        if (Instance is not { } controller)
            return;
        // The queue is emptied first. Otherwise HideAnim would take the next waiting menu from it
        // and open that.
        controller.m_queue.Clear();
        if (Current is not null)
            controller.HideAnim(null);
    }

    protected override void OnWake()
    {
        s_instance.Set(this);
        Rest();
    }

    /// <summary>
    /// Logs an error naming the order when there is no controller. Callers then do nothing.
    /// </summary>
    private static MenuController? Find(string order)
    {
        if (Instance == null)
            Log.Error($"Can't {order} menu without MenuController instance!");
        return Instance;
    }

    private void ShowAnim(MenuBase menu, object[] parameters, bool endOfQueue)
    {
        // A menu that replaced itself would wait for itself to close.
        if (menu == m_current)
            return;
        if (!menu.CanShow(parameters))
        {
            // A refused menu is put away at once, but is not destroyed if it still waits in the
            // queue. The current menu stays as it is.
            PutAway(menu, IsQueued(menu));
            return;
        }

        m_last = m_current.Ref();
        m_current = menu;
        if (m_last is { } last)
        {
            // The front of the queue is what HideAnim reopens first. With B and C waiting,
            // replacing A gives A, B, C, or B, C, A if endOfQueue is set.
            m_queue.Insert(endOfQueue ? m_queue.Count : 0, new MenuBaseQueue(last, m_parameters));
            SoundController.PlayEffect("Window Close");
            last.Open = false;
        }

        Move(WaitToShow(m_last, menu, parameters));
    }

    private void HideAnim(MenuBase? menu)
    {
        menu ??= m_current.Ref();
        // A closed menu is still handled if it is the current one, because it may not have begun
        // to open yet.
        if (menu is null || menu.IsClosed && menu != m_current)
            return;
        m_last = menu;
        SoundController.PlayEffect("Window Close");
        menu.Open = false;
        // Menus destroyed while they waited compare equal to null and are dropped, so the next one
        // taken can be shown.
        m_queue.RemoveAll(static waiting => waiting.key == null);
        if (m_queue.Count == 0)
        {
            m_current = null;
            Move(WaitToHide(menu));
            return;
        }

        MenuBaseQueue next = m_queue[0];
        m_queue.RemoveAt(0);
        m_current = next.key;
        Move(WaitToShow(menu, next.key, next.parameters));
    }

    // Cancels any running transition: its menu would never be seen open.
    private void Move(IEnumerator steps)
    {
        // The stopped routine never reaches its own Rest, so its blocker and flag are cleared here
        // before the new steps set them again.
        StopRoutine(_moving);
        Rest();
        _moving = StartRoutine(steps);
    }

    private IEnumerator WaitToShow(MenuBase? last, MenuBase menu, object[] parameters)
    {
        Block(menu.LockInput);
        m_animating = true;
        if (last != null)
            yield return WaitForEnd(last, IsQueued(last));

        // The object must be active before its animator can play. Showing runs before the Open
        // flag is set, BeingShown and MenuOpened after it.
        menu.Owner.SetActive(true);
        m_parameters = parameters;
        SoundController.PlayEffect("Window Open");
        menu.Showing(parameters);
        menu.Open = true;
        menu.BeingShown(parameters);
        if (menu.HidesHud)
            GameController.CancelInput();
        MenuOpened?.Invoke(menu, parameters);
        // Ends early if the menu is destroyed or has no animator, since IsOpened would then never
        // become true.
        while (menu != null && menu.MyAnimator is not null && !menu.IsOpened)
            yield return null;

        // Registered only once fully open, so the back button doesn't reach a menu that is still
        // opening.
        if (menu != null && menu.RegisterBackButton)
            BackButtonController.Register(menu);
        Rest();
    }

    private IEnumerator WaitToHide(MenuBase menu)
    {
        m_animating = true;
        Block(menu.LockInput);
        yield return WaitForEnd(menu, stillQueued: false);
        Rest();
    }

    private IEnumerator WaitForEnd(MenuBase menu, bool stillQueued)
    {
        if (menu.RegisterBackButton)
            BackButtonController.Unregister(menu);
        // A menu without an initialised animator counts as closed, so this doesn't wait for it.
        while (menu != null && !menu.IsClosed)
            yield return null;
        if (menu != null)
        {
            // Hiding and the event come before PutAway, while the object is still there and
            // active. A menu destroyed during the wait gets neither, but the unpause event below
            // is still raised.
            menu.Hiding(stillQueued);
            MenuFullyClosed?.Invoke(menu);
            PutAway(menu, stillQueued);
        }

        EventManager.System.OnGameUnpause();
    }

    private static void PutAway(MenuBase menu, bool stillQueued)
    {
        // Destroys a menu marked for it only when it won't reopen. If it is queued it is merely
        // deactivated, even when DisableGameObject is false.
        if (menu.DestroyOnHidden && !stillQueued)
            Destroy(menu.Owner);
        else if (menu.DestroyOnHidden || menu.DisableGameObject)
            menu.Owner.SetActive(false);
    }

    private bool IsQueued(MenuBase menu) => m_queue.Exists(waiting => waiting.key == menu);

    private void Rest()
    {
        m_animating = false;
        Block(blocks: false);
    }

    private void Block(bool blocks) => m_inputBlocker.SetActive(blocks);
}
