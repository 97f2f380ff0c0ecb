using System.Reflection;
using CheatsMenu.Attributes;
using Engine;
using Engine.Interface;

namespace CheatsMenu.Fields;

/// <summary>A value entered in one text field. While empty, the field shows the current value.</summary>
public abstract class InputCheatField : AbstractCheatField
{
    private InputField _inputField = null!;

    public override void SetData(string? cheatName, CheatAttribute attr, MethodInfo function)
    {
        base.SetData(cheatName, attr, function);
        _inputField.Placeholder!.Text = GetPlaceholder(attr, function);
    }

    public override void SetData(string? cheatName, CheatAttribute attr, PropertyInfo property)
    {
        base.SetData(cheatName, attr, property);
        _inputField.Interactable = property.CanWrite;
    }

    /// <returns>Null if the text can't be parsed.</returns>
    protected abstract object? Parse(string text);

    protected override Component?[] Inputs()
    {
        _inputField = ConsoleKit.Input();
        _inputField.EndEdit = _ => Apply();
        return [_inputField.Left(220)];
    }

    protected override void Refresh(object value) => _inputField.Placeholder!.Text = value.ToString() ?? "";

    protected override void Apply()
    {
        if (!CanEdit || _inputField.Text.Length == 0)
            return;
        if (Parse(_inputField.Text) is not { } value)
        {
            Log.Warning($"\"{_name.Text}\" can't take \"{_inputField.Text}\"");
            return;
        }

        _inputField.SetSilently("");
        Send(value);
    }
}
