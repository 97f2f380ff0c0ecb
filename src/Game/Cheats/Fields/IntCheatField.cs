using System.Globalization;
using Engine;

namespace CheatsMenu.Fields;

public sealed class IntCheatField : InputCheatField
{
    protected override string Kind => "int";

    protected override Colour KindColour => Colour.Parse("#3E6F96");

    public override bool IsType(Type? type, CheatType cheatType) => type == typeof(int) && (cheatType & CheatType.All) != 0;

    protected override object? Parse(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.CurrentCulture, out int value) ? value : null;
}
