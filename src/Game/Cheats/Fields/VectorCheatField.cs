using System.Globalization;
using System.Numerics;
using System.Reflection;
using CheatsMenu.Attributes;
using Engine;
using Engine.Interface;

namespace CheatsMenu.Fields;

/// <summary>A vector, a field for each component.</summary>
public sealed class VectorCheatField : PartsCheatField
{
    private static readonly string[] _componentNames = ["X", "Y", "Z", "W"];

    private Type _type = typeof(Vector2);
    private int _dimensions;

    public override bool IsType(Type? type, CheatType cheatType) =>
        (type == typeof(Vector2) || type == typeof(Vector3) || type == typeof(Vector4)) && (cheatType & CheatType.All) != 0;

    public override void SetData(string? cheatName, CheatAttribute attr, MethodInfo function)
    {
        base.SetData(cheatName, attr, function);
        SetType(function.GetParameters()[0].ParameterType);
    }

    public override void SetData(string? cheatName, CheatAttribute attr, PropertyInfo property)
    {
        base.SetData(cheatName, attr, property);
        SetType(property.PropertyType);
    }

    protected override Component?[] Inputs()
    {
        Fields = [.. _componentNames.Select((name, i) => ConsoleKit.Input(name.ToLowerInvariant()).Left(76, i * 82))];
        return Fields;
    }

    protected override void Refresh(object value) =>
        ShowHints([.. _componentNames.Take(_dimensions).Select(name => _type.GetField(name)!.GetValue(value)!)]);

    protected override void Apply()
    {
        InputField[] shown = Fields[.._dimensions];
        if (Array.Exists(shown, static field => field.Text.Length == 0))
            return;
        object vector = Activator.CreateInstance(_type)!;
        for (int i = 0; i < shown.Length; i++)
        {
            if (!float.TryParse(shown[i].Text, CultureInfo.CurrentCulture, out float component))
            {
                Log.Warning($"\"{shown[i].Text}\" is no number for \"{_name.Text}\"");
                return;
            }

            _type.GetField(_componentNames[i])!.SetValue(vector, component);
        }

        SendAndEmpty(vector);
    }

    private void SetType(Type type)
    {
        _type = type;
        _dimensions = type.GetFields(BindingFlags.Instance | BindingFlags.Public).Length;
        for (int i = 0; i < Fields.Length; i++)
            Fields[i].Owner.SetActive(i < _dimensions);
    }
}
