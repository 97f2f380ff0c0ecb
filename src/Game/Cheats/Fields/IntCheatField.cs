using System.Globalization;

namespace CheatsMenu.Fields;

public sealed class IntCheatField : InputCheatField
{
    public override bool IsType(Type? type, CheatType cheatType) => type == typeof(int) && (cheatType & CheatType.All) != 0;

    protected override object? Parse(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.CurrentCulture, out int value) ? value : null;
}
