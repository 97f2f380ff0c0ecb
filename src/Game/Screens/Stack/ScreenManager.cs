using System.Collections;
using Engine;
using Engine.Interface;
using UI.Store;

namespace Screens;

/// <summary>The stack of open windows. It creates, hides and reveals them, and registers them for the back key.</summary>
public sealed partial class ScreenManager : Singleton<ScreenManager>
{
    private readonly List<AbstractScreen> _screenStack = [], _permanentScreens = [];
    private readonly Dictionary<Type, ObjectTemplate> _cachedScreens = [];
    private RectTransform _content = null!;
    private Canvas _canvas = null!;

    /// <summary>Raised after a window came onto the stack or left it.</summary>
    public event Action? OnStackStateChange;

    /// <summary>Duration of a window's fade in or out, in seconds.</summary>
    public float FadeDuration => 0.5f;

    public Func<float, float> FadeCurve => Mathfx.SmoothStep01;

    /// <summary>The parent of all windows.</summary>
    public RectTransform Content => _content;

    /// <summary>The uppermost window, also while it fades out; null when no window is open.</summary>
    internal AbstractScreen? TopScreen => _screenStack.LastOrDefault();

    /// <summary>All windows on the stack, the uppermost last, also while they fade out.</summary>
    internal IReadOnlyList<AbstractScreen> OpenScreens => _screenStack;

    /// <summary>
    /// Whether the player reads, decorates, drags, travels, or has chosen praise or an item for somebody. Nothing that comes by itself may
    /// interrupt that.
    /// </summary>
    public static bool IsBusy =>
        IsBusyForLong || Input.IsButtonHeld(0) || SceneLoadControl.IsActive() || TransitionScreen.IsActive();

    /// <summary>Whether the player is busy with what may take longer than somebody waits who has written a letter.</summary>
    public static bool IsBusyForLong =>
        AlertPop.IsShowing() || HasOpenWindow || InventoryBar.IsDecorateModeOn || InventoryBar.SelectedClickable != null;

    /// <summary>Whether a window of the stack or a profile is open.</summary>
    public static bool HasOpenWindow =>
        ProfileMenu.MenuActive || PetProfileMenu.MenuActive || Present?.TopScreen is not null;

    /// <summary>Whether a store prompt is open, which other popups must not cover.</summary>
    public bool AnyBlockingPopupActive => _screenStack.Exists(static screen => screen is StoreBuyPopup or InvalidGenerationPopup);

    /// <summary>
    /// Opens a window that comes by itself as soon as it interrupts nothing. If the family leaves before that, it opens where they
    /// arrive, so it must need nothing of this place.
    /// </summary>
    public static void OpenWhenFree(Action open) => Present?.StartRoutine(AwaitPlayer(open));

    /// <summary>The open window of this type, else a cached one, else a new one. Set its data, then open it.</summary>
    public T GetScreenInstance<T>() where T : AbstractScreen
    {
        if ((_screenStack.FindLast(static s => s is T) ?? _permanentScreens.FindLast(static s => s is T)) is T known)
            return known;
        SceneObject made = GetPrefab<T>().Create(_content);
        World.WakeAll(made);
        T screen = made.Get<T>()!;
        if (!screen.DestroyWhenClosed)
            _permanentScreens.Add(screen);
        return screen;
    }

    /// <summary>A window's template: its own layout, or the template named "screen_" plus its type name.</summary>
    public ObjectTemplate GetPrefab<T>() where T : AbstractScreen
    {
        Type type = typeof(T);
        if (_cachedScreens.TryGetValue(type, out ObjectTemplate? template))
            return template;
        if (!type.IsAbstract)
            return _cachedScreens[type] = new ObjectTemplate(type.Name, () => AbstractScreen.Make(type).Owner);
        return AssetLoader.GetGameObject("screen_" + type.Name, this)
            ?? throw new InvalidOperationException($"Prefab not found for type {type}");
    }

    /// <summary>Puts a window on top and hides those that it covers. One that is open stays where it is.</summary>
    public void OpenScreen(AbstractScreen screenInstance)
    {
        bool isOpen = _screenStack.Contains(screenInstance);
        screenInstance.Owner.SetActive(true);
        // Whoever opens a window by a click awaits it. Any other click was meant for what was there before.
        if (Input.IsAnswering && (screenInstance.IsClosing || !isOpen))
            PointerEvents.IgnoreDoubleClick(andThird: true);
        else
            screenInstance.LetRead();
        if (isOpen)
            return;
        screenInstance.Transform.SetAsLastSibling();
        AbstractScreen[] others = [.. _screenStack];
        _screenStack.Add(screenInstance);
        BackButtonController.Register(screenInstance);
        Kit.Sound("Window Open");
        if (screenInstance.DisableScreenUnderneath)
            foreach (AbstractScreen other in others)
                other.SetEnabled(false);
        OnStackStateChange?.Invoke();
    }

    /// <summary>Removes a window from the stack immediately. Use <see cref="AbstractScreen.Close"/> to fade it out.</summary>
    public void CloseScreen(AbstractScreen screenInstance)
    {
        if (!_screenStack.Remove(screenInstance))
        {
            Log.Info(_screenStack.Count == 0
                ? $"{screenInstance.GetType()} cannot be closed because the screen stack is empty"
                : $"{screenInstance.GetType()} cannot be closed because it does not exist in the menu stack");
            return;
        }

        BackButtonController.Unregister(screenInstance);
        screenInstance.OnLeftStack();
        // One that fades out was heard when it began to.
        if (!screenInstance.IsClosing)
            Kit.Sound("Window Close");
        if (screenInstance.DestroyWhenClosed)
            Destroy(screenInstance.Owner);
        else
            screenInstance.Owner.SetActive(false);
        for (int i = _screenStack.Count - 1; i >= 0; i--)
        {
            _screenStack[i].SetEnabled(true);
            if (_screenStack[i].DisableScreenUnderneath)
                break;
        }

        OnStackStateChange?.Invoke();
    }

    public void CloseTopScreen()
    {
        if (_screenStack.Count > 0)
            CloseScreen(_screenStack[^1]);
    }

    public void CloseAll() => CloseScreensOfType<AbstractScreen>();

    public void CloseScreensOfType<T>() where T : AbstractScreen
    {
        foreach (AbstractScreen screen in _screenStack.ToArray())
            if (screen is T && _screenStack.Contains(screen))
                CloseScreen(screen);
    }

    /// <summary>Whether it is on the stack, covered or not.</summary>
    internal bool IsOpen(AbstractScreen screen) => _screenStack.Contains(screen);

    /// <summary>Also while it fades out.</summary>
    public bool ScreenIsOpen<T>() where T : AbstractScreen => _screenStack.Exists(static screen => screen is T);

    /// <param name="layer">The sorting layer to move all windows to.</param>
    public void ChangeCanvasLayer(string layer) => _canvas.SortingLayer = layer;

    private static IEnumerator AwaitPlayer(Action open)
    {
        while (IsBusy || PlaceController.Current is null)
            yield return null;
        open();
    }

    // The most recently loaded scene's manager is the instance; when it is destroyed, the previous one takes over.
    protected override void OnWake() => BecomeInstance();

    protected override void OnLateFrame()
    {
        ShowDim();
        LeaveRoomForStrip();
        WatchQuiet();
    }
}
