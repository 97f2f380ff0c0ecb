/// <remarks>One to-do list is current. When it is done and its pause is over, the next one begins.</remarks>
public sealed partial class GameSave
{
    /// <summary>
    /// Null until InitializeTodoList has run or the property has been set.
    /// </summary>
    private Dictionary<string, TodoProgress>? todoProgress;
    private List<string>? todoRewardQueue;
    private TodoListCurrent? todoListCurrent;

    /// <summary>By task of the current list.</summary>
    public static Dictionary<string, TodoProgress>? TodoProgress
    {
        get => Instance?.todoProgress;
        set
        {
            if (Instance is { } save)
                save.todoProgress = value;
        }
    }

    /// <summary>Which list is current and which are done.</summary>
    public static TodoListCurrent? TodoListCurrent
    {
        get => Instance?.todoListCurrent;
        set
        {
            if (Instance is { } save)
                save.todoListCurrent = value;
        }
    }

    public static List<string>? TodoListCompleted
    {
        get => TodoListCurrent?.completedLists;
        set
        {
            if (TodoListCurrent is { } current && value is not null)
                current.completedLists = value;
        }
    }

    /// <summary>Finished lists whose reward is still to come.</summary>
    public static List<string> TodoRewardQueue
    {
        // While there is no queue, the empty list returned isn't tied to the save, and what is
        // added to it is lost.
        get => Instance?.todoRewardQueue ?? [];
        set
        {
            if (Instance is { } save)
                save.todoRewardQueue = value;
        }
    }

    /// <summary>
    /// For reading without a null check. The substitute is a new object at each call, so changes to
    /// it are lost.
    /// </summary>
    public static TodoListCurrent GetTodoListCurrent() => TodoListCurrent ?? new TodoListCurrent();

    public static void SaveTodoProgress()
    {
        // Null progress isn't sent, so it can't replace an earlier record.
        if (TodoProgress is { } progress)
            SendRecord("todoProgress", progress);
    }

    public static void SaveTodoListCurrent()
    {
        if (TodoListCurrent is { } current)
            SendRecord("todoListCurrent", current);
    }

    public static void SaveTodoRewardQueue()
    {
        if (Exists())
            SendRecord("todoRewardQueue", TodoRewardQueue);
    }

    public static void InitializeTodoList()
    {
        if (Instance is not { } save)
            return;

        // Has to come first: the fallback below needs to know which list is current and which are
        // done.
        InitializeTodoListCurrent();
        save.todoProgress = save.ReadLoaded<Dictionary<string, TodoProgress>>("todoProgress");
        if (save.todoProgress is null)
        {
            TodoList? current = TitleFlagTodoList().Find(list => list.id == GetTodoListCurrent().currList);
            bool isOpen = current is not null && !GetTodoListCurrent().completedLists.Contains(current.id);
            // Without loaded progress, an unfinished list starts with all its tasks at zero. One
            // that is done or no longer in the title data gets no tasks at all.
            save.todoProgress = isOpen ? FreshProgress(current!) : [];
        }

        save.todoRewardQueue = save.ReadLoaded<List<string>>("todoRewardQueue") ?? [];
    }

    public static void InitializeTodoListCurrent()
    {
        if (Instance is not { } save)
            return;

        // A household without this record begins with the first list of the title data.
        save.todoListCurrent = save.ReadLoaded<TodoListCurrent>("todoListCurrent")
            ?? new TodoListCurrent { currList = TitleFlagTodoList().FirstOrDefault()?.id ?? "" };
    }

    /// <summary>The current list, or the next one when there is none of that name any more.</summary>
    public static TodoList CurrentTitleFlagTodoList()
    {
        List<TodoList> lists = Exists() ? TitleFlagTodoList() : [];
        // Reading can change the save: if the current list is gone from the title data,
        // NextTodoListCurrent moves currList on.
        return lists.Count == 0 ? new TodoList() : lists.Find(list => list.id == GetTodoListCurrent().currList) ?? NextTodoListCurrent();
    }

    /// <summary>Makes the next unfinished list current. If all are done, changes nothing and returns an empty list.</summary>
    public static TodoList NextTodoListCurrent()
    {
        // Searches from the top in title data order, not from the current list: of A, B and C with
        // A and C done, it finds B. The list just finished must already be in completedLists, or
        // it may be found again.
        if (TodoListCurrent is not { } current || TitleFlagTodoList().Find(IsOpen) is not { } next)
            return new TodoList();

        // Only the name changes. Progress still belongs to the old list until ResetTodoProgress is
        // called, and SaveTodoListCurrent has to send the change.
        current.currList = next.id;
        return next;
    }

    /// <summary>
    /// Without a save this is true, so callers find nothing left to do.
    /// </summary>
    public static bool AllTodoListsCompleted() => !Exists() || !TitleFlagTodoList().Exists(IsOpen);

    /// <summary>Restarts the current list.</summary>
    public static void ResetTodoProgress()
    {
        // If the current list isn't in the title data, the old progress stays.
        if (TitleFlagTodoList().Find(list => list.id == GetTodoListCurrent().currList) is { } current)
            TodoProgress = FreshProgress(current);
    }

    public static void ClearTodoListCooldown()
    {
        // Moves the end of the pause to the present of the event clock, so no wait remains.
        if (TodoListCurrent is { } current)
            current.cooldown = HvEventSystem.EventDateTime();
    }

    /// <summary>
    /// An inactive list is never open, so it is neither chosen next nor keeps AllTodoListsCompleted
    /// from being true.
    /// </summary>
    private static bool IsOpen(TodoList list) => list.active && !GetTodoListCurrent().completedLists.Contains(list.id);

    private static Dictionary<string, TodoProgress> FreshProgress(TodoList list)
    {
        Dictionary<string, TodoProgress> progress = [];
        // A task with a cap of 5 starts as 0 of 5. Assigning by key lets a repeated task id
        // replace the earlier entry, where Add would throw.
        foreach (TodoItem task in list.todoList)
            progress[task.id] = new TodoProgress(0, task.progressCap);
        return progress;
    }
}
