using System.Reflection;
using CheatsMenu.Attributes;
using Engine;

namespace CheatsMenu.Fields;

/// <summary>A function without argument: a button runs it.</summary>
public sealed class VoidCheatField : AbstractCheatField
{
    protected override string ButtonText => "Run";

    public override bool IsType(Type? type, CheatType cheatType) => type is null && cheatType == CheatType.Method;

    public override void SetData(string? cheatName, CheatAttribute attr, PropertyInfo property) => throw new NotImplementedException();

    protected override Component?[] Inputs() => [];

    protected override void Refresh(object value)
    {
    }

    protected override void Apply() => Send();
}
