/// <summary>A task as the player reads it.</summary>
public readonly record struct TodoLine(string Title, string Hint, bool IsDone)
{
    /// <summary>The tasks of the current list, with their counts filled in.</summary>
    public static List<TodoLine> Of(TodoList list) => [.. list.todoList.Select((task, index) =>
    {
        bool isDone = TodoManager.IsTodoItemComplete(task.id);
        // A finished task shows its cap instead of its stored progress, so its count reads as
        // full.
        int amount = isDone ? task.progressCap : TodoManager.GetTodoProgress(task.id);
        return new TodoLine(Text("Title", task.name), Text("ShortDesc", task.description), isDone);

        string Text(string ending, string fallback)
        {
            string key = $"Todo{list.id}Obj{index + 1}{ending}", text = Utils.Localize(key);
            // A blank text, or one equal to its key, counts as untranslated and gives way to the
            // task's own text.
            return (string.IsNullOrWhiteSpace(text) || text == key ? Utils.Localize(fallback) : text)
                .Replace("[amount]", Utils.NumberFormat(amount), StringComparison.Ordinal)
                .Replace("[max]", Utils.NumberFormat(task.progressCap), StringComparison.Ordinal);
        }
    })];
}
