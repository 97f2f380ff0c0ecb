using System.Reflection;
using CheatsMenu.Attributes;
using Engine.Interface;

namespace CheatsMenu.Fields;

/// <summary>A value that is entered in several small fields.</summary>
public abstract class PartsCheatField : AbstractCheatField
{
    protected InputField[] Fields { get; set; } = [];

    public override void SetData(string? cheatName, CheatAttribute attr, PropertyInfo property)
    {
        base.SetData(cheatName, attr, property);
        foreach (InputField field in Fields)
            field.Interactable = property.CanWrite;
    }

    protected void ShowHints(params ReadOnlySpan<object> parts)
    {
        for (int i = 0; i < parts.Length; i++)
            Fields[i].Placeholder!.Text = parts[i].ToString() ?? "";
    }

    protected void SendAndEmpty(object value)
    {
        foreach (InputField field in Fields)
            field.SetSilently("");
        Send(value);
    }
}
