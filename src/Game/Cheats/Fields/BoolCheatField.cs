using System.Reflection;
using CheatsMenu.Attributes;
using Engine;
using Engine.Interface;

namespace CheatsMenu.Fields;

/// <summary>A property that is on or off.</summary>
public sealed class BoolCheatField : AbstractCheatField
{
    private Toggle _toggle = null!;

    public override bool IsType(Type? type, CheatType cheatType) => type == typeof(bool) && cheatType == CheatType.Property;

    public override void SetData(string? cheatName, CheatAttribute attr, MethodInfo function) => throw new NotImplementedException();

    public override void SetData(string? cheatName, CheatAttribute attr, PropertyInfo property)
    {
        base.SetData(cheatName, attr, property);
        _button.Owner.SetActive(false);
        _toggle.Interactable = property.CanWrite;
    }

    protected override Component?[] Inputs()
    {
        _toggle = Kit.Switch(_ => Apply());
        return [_toggle.Pin(0, 0.5f, 2, 0, 66, 34).Scaled(0.68f)];
    }

    protected override void Refresh(object value) => _toggle.SetSilently((bool)value);

    protected override void Apply()
    {
        if (ReadValue() is bool now && now != _toggle.IsOn)
            Send(_toggle.IsOn);
        else
            RefreshValue();
    }
}
