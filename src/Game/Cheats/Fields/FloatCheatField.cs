using System.Globalization;

namespace CheatsMenu.Fields;

public sealed class FloatCheatField : InputCheatField
{
    public override bool IsType(Type? type, CheatType cheatType) => type == typeof(float) && (cheatType & CheatType.All) != 0;

    protected override object? Parse(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.CurrentCulture, out float value) ? value : null;
}
