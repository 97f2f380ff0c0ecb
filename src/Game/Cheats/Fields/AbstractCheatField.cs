using System.Reflection;
using CheatsMenu.Attributes;
using Engine;
using Engine.Interface;

namespace CheatsMenu.Fields;

/// <summary>A row of the console: calls a static function with the value that was entered, or reads and writes a static property.</summary>
public abstract class AbstractCheatField : Component
{
    protected Label _name = null!;
    protected Button _button = null!;
    protected bool _hasUpdate;
    protected MethodInfo? _methodInfo;
    protected PropertyInfo? _propertyInfo;

    /// <summary>Whether this kind of row supports the type.</summary>
    /// <param name="type">Null for a function without argument.</param>
    public abstract bool IsType(Type? type, CheatType cheatType);

    /// <param name="cheatName">Null or empty means the function's own name.</param>
    public virtual void SetData(string? cheatName, CheatAttribute attr, MethodInfo function)
    {
        _methodInfo = function;
        _name.Text = GetName(cheatName, function);
    }

    public virtual void SetData(string? cheatName, CheatAttribute attr, PropertyInfo property)
    {
        _propertyInfo = property;
        _hasUpdate = attr.HasUpdate;
        _name.Text = GetName(cheatName, property);
        _button.Owner.SetActive(property.CanWrite);
    }

    /// <summary>Builds the row: the name at the left, the button at the right.</summary>
    internal void Layout()
    {
        _name = ConsoleKit.Label("");
        _button = ConsoleKit.Button(ButtonText, Apply);
        this.With(
            _name.Left(318, 12),
            Kit.Group(Inputs()).Fill(338, 2, 90, 2),
            _button.Pin(1, 0.5f, -8, 0, 70, 28));
    }

    protected static string GetName(string? attrName, MemberInfo member) => string.IsNullOrEmpty(attrName) ? member.Name : attrName;

    protected static string GetPlaceholder(CheatAttribute attr, MethodInfo function) =>
        attr.PlaceHolder ?? function.GetParameters()[0].Name ?? "";

    protected virtual string ButtonText => "Apply";

    protected bool CanEdit => _propertyInfo?.CanWrite ?? true;

    /// <summary>The input widgets.</summary>
    protected abstract Component?[] Inputs();

    /// <summary>Shows the property's value.</summary>
    protected abstract void Refresh(object value);

    /// <summary>Submits the entered value.</summary>
    protected abstract void Apply();

    /// <summary>Calls the function or sets the property. Exceptions from the cheat are logged.</summary>
    protected void Send(params object[] value)
    {
        try
        {
            if (_propertyInfo is not null)
                _propertyInfo.SetValue(null, value[0]);
            else
                _methodInfo!.Invoke(null, value);
            Log.Info($"{_name.Text}({string.Join(", ", value)})");
        }
        catch (TargetInvocationException error)
        {
            Log.Error(error.InnerException ?? error, $"Cheat \"{_name.Text}\"");
        }

        RefreshValue();
    }

    protected void RefreshValue()
    {
        if (ReadValue() is { } value)
            Refresh(value);
    }

    /// <summary>Null for a function, and for a property that can't be read because its feature isn't loaded.</summary>
    protected object? ReadValue()
    {
        try
        {
            return _propertyInfo?.GetValue(null);
        }
        catch (TargetInvocationException error)
        {
            _hasUpdate = false;
            Log.Warning($"Cheat \"{_name.Text}\" has no value now: {error.InnerException?.Message}");
            return null;
        }
    }

    protected override void OnEnabled() => RefreshValue();

    protected override void OnFrame()
    {
        if (_hasUpdate)
            RefreshValue();
    }
}
