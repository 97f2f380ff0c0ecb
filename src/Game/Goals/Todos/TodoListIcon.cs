using Engine;
using Screens;

/// <summary>The note on the HUD with the current list's first tasks. While a finished list cools down it is crumpled.</summary>
public sealed partial class TodoListIcon : Component
{
    private TodoList _todoData = new();
    private bool _isStale, _isCrumpled, _wasAtHome;

    private static bool IsAtHome => TodoManager.Exists() && GameController.Ready && GameController.IsMainHouse();

    public void SetData()
    {
        // Cleared first, so a progress update raised during the refresh marks the note stale again
        // and isn't lost.
        _isStale = false;
        _wasAtHome = IsAtHome;
        bool isShown = _wasAtHome && TodoManager.IsSwitchedOn;
        // Must precede the reads below, since it may start the next list; otherwise the note would
        // show the old one.
        if (isShown)
            TodoManager.HandleCooldownTimer();
        isShown = isShown && !GameSave.AllTodoListsCompleted();
        _todoData = isShown ? GameSave.CurrentTitleFlagTodoList() : new TodoList();
        _isCrumpled = isShown && TodoManager.IsListCompleted(_todoData);

        _note.Owner.SetActive(isShown && !_isCrumpled);
        _todoCrumple.Owner.SetActive(_isCrumpled);
        _todoTimer.EndTime = GameSave.GetTodoListCurrent().cooldown;
        if (_isCrumpled)
            HideTodoWindow();
        ShowLines(TodoLine.Of(_todoData));
    }

    public void HideTodoWindow() => _todoBody.Owner.SetActive(false);

    public void HandleTapHeader() => _todoBody.Owner.SetActive(!_todoBody.Owner.ActiveSelf);

    public void HandleTap()
    {
        TodoMainPopup popup = ScreenManager.Instance.GetScreenInstance<TodoMainPopup>();
        popup.SetData(_todoData);
        popup.Open();
        HideTodoWindow();
        AnalyticSystem.ReportEvent("TODO.ListTapped", "TODO.ID", _todoData.id);
    }

    protected override void OnEnabled()
    {
        TodoManager.OnTodoProgressUpdated += HandleTodoProgressUpdated;
        _isStale = true;
    }

    /// <summary>
    /// Pairs with OnEnabled; without it the static event would keep calling a disabled icon, and
    /// enabling it again would subscribe twice.
    /// </summary>
    protected override void OnDisabled() => TodoManager.OnTodoProgressUpdated -= HandleTodoProgressUpdated;

    protected override void OnFrame()
    {
        if (_isStale || _wasAtHome != IsAtHome || (_isCrumpled && !TodoManager.IsCoolingDown))
            SetData();
    }

    // Refreshing may start the next list, which must not happen in the middle of an update.
    private void HandleTodoProgressUpdated() => _isStale = true;
}
