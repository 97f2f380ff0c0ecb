namespace CheatsMenu.Fields;

public sealed class StringCheatField : InputCheatField
{
    public override bool IsType(Type? type, CheatType cheatType) => type == typeof(string) && (cheatType & CheatType.All) != 0;

    protected override object? Parse(string text) => text;
}
