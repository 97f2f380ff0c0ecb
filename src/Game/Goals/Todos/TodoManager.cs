using CheatsMenu.Attributes;
using Engine;

/// <summary>
/// Counts progress on the current to-do list. A finished list is rewarded, and after a cooldown the next one begins. Tasks only
/// advance in a scene that has a manager.
/// </summary>
public sealed partial class TodoManager : Component
{
    private const string achievementEffect = "Gong";

    private static readonly SceneInstance<TodoManager> s_instance = new();

    static TodoManager() => Statics.OnReset(() =>
    {
        OnTodoProgressUpdated = null;
    });

    /// <summary>Raised when a task, the current list or its cooldown has changed.</summary>
    public static event Action? OnTodoProgressUpdated;

    public static TodoManager? Instance => s_instance.Value;

    public static bool IsSwitchedOn => GameSwrveBridge.TodoList().active != 0;

    public static bool IsCoolingDown => State.cooldown > HvEventSystem.EventDateTime();

    private static TodoListCurrent State => GameSave.GetTodoListCurrent();

    public static bool Exists() => Instance != null;

    public static int GetTodoProgress(string key) => Find(key) is { } task ? Math.Min(task.current, task.max) : 0;

    public static int GetTodoProgressMax(string key) => ListedTask(key)?.progressCap ?? 0;

    public static bool DoesTodoItemExist(string key) => ListedTask(key) is not null;

    /// <summary>Sets a task's counter to 0.</summary>
    public static void ResetTodoItem(string id) => Find(id)?.current = 0;

    public static bool IsTodoItemComplete(string id) => Find(id) is { } task && task.current >= task.max;

    public static bool IsListCompleted(TodoList list) =>
        IsCoolingDown || State.completedLists.Contains(list.id) || list.todoList.TrueForAll(static task => IsTodoItemComplete(task.id));

    /// <summary>Adds to a task's counter, or sets it. Tasks that the current list lacks are ignored.</summary>
    public static void UpdateTodo(string id, int count, bool set = false)
    {
        if (!Exists() || Find(id) is not { completed: false } task || !IsSwitchedOn)
            return;
        int current = set ? count : (int)Math.Min((long)task.current + count, int.MaxValue);
        if ((current == task.current && current < task.max) || GameSave.AllTodoListsCompleted())
            return;

        task.current = current;
        if (current >= task.max)
            Complete(id, task);
        OnTodoProgressUpdated?.Invoke();
    }

    /// <summary>Starts the next list if the current one is finished and its cooldown is over.</summary>
    public static void HandleCooldownTimer()
    {
        if (!IsSwitchedOn || IsCoolingDown || GameSave.AllTodoListsCompleted())
            return;

        TodoList list = GameSave.CurrentTitleFlagTodoList();
        if (list.todoList.Count == 0 && !State.completedLists.Contains(list.id))
        {
            Log.Warning($"To-do list {list.id} has no tasks and is skipped");
            State.completedLists.Add(list.id);
        }

        if (State.completedLists.Contains(list.id))
            Begin(GameSave.NextTodoListCurrent().id);
        else if (!IsProgressOf(list))
            Begin(list.id);
    }

    [Cheat("Reset Todo Progress", "TodoManager")]
    public static void CheatProgressReset() => GameSave.ResetTodoProgress();

    [Cheat("Complete Todo Progress", "TodoManager")]
    public static void CheatProgressComplete()
    {
        foreach ((string id, TodoProgress task) in GameSave.TodoProgress ?? [])
            UpdateTodo(id, task.max);
    }

    [Cheat("Refresh the Icon", "TodoManager")]
    public static void CheatIconRefresh() => OnTodoProgressUpdated?.Invoke();

    [Cheat("Clear Timer of Todo List", "TodoManager")]
    public static void CheatTimerReset()
    {
        GameSave.ClearTodoListCooldown();
        OnTodoProgressUpdated?.Invoke();
    }

    [Cheat("Set cooldown remaining", "TodoManager")]
    public static void CheatCooldownSet(int minutes)
    {
        State.cooldown = HvEventSystem.EventDateTime().AddMinutes(minutes);
        OnTodoProgressUpdated?.Invoke();
    }

    [Cheat("Switch Todo List", "TodoManager")]
    public static void CheatSwitchList(string id)
    {
        List<string> ids = GameSave.TitleFlagTodoList().ConvertAll(static list => list.id);
        if (!ids.Contains(id))
            return;
        State.completedLists = ids[..ids.IndexOf(id)];
        Begin(id);
    }

    private static TodoProgress? Find(string id) => GameSave.TodoProgress?.GetValueOrDefault(id);

    private static TodoItem? ListedTask(string id) => GameSave.CurrentTitleFlagTodoList().todoList.Find(task => task.id == id);

    // False after the tables have changed under a saved game.
    private static bool IsProgressOf(TodoList list) =>
        list.todoList.TrueForAll(static task => Find(task.id) is not null) && !IsListCompleted(list);

    private static void Begin(string listId)
    {
        State.currList = listId;
        State.cooldown = default;
        GameSave.ResetTodoProgress();
        HandleFurnitureChanged();
        OnTodoProgressUpdated?.Invoke();
    }

    private static void Complete(string id, TodoProgress task)
    {
        task.completed = true;
        SoundController.PlayEffect(achievementEffect);
        TodoList list = GameSave.CurrentTitleFlagTodoList();
        if (!State.completedLists.Contains(list.id) && IsListCompleted(list))
            HandleTodoComplete(list);

        bool isListed = DoesTodoItemExist(id);
        AnalyticSystem.ReportEvent("TODO.CompleteTodo", new Dictionary<string, object>
        {
            ["TodoItemId"] = id,
            ["RewardType"] = isListed ? list.rewardType : "",
            ["RewardAmount"] = isListed ? list.rewardAmount : 0,
        });
    }

    private static void HandleTodoComplete(TodoList list)
    {
        State.cooldown = HvEventSystem.EventDateTime().AddMinutes(list.cooldown);
        State.completedLists.Add(list.id);
        TodoRewards.Owe(list.id);
    }
}
