using Engine;

namespace CheatsMenu.Fields;

public sealed class StringCheatField : InputCheatField
{
    protected override string Kind => "text";

    protected override Colour KindColour => Colour.Parse("#4F7F58");

    public override bool IsType(Type? type, CheatType cheatType) => type == typeof(string) && (cheatType & CheatType.All) != 0;

    protected override object? Parse(string text) => text;
}
