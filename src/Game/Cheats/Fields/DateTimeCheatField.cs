using System.Globalization;
using Engine;

namespace CheatsMenu.Fields;

/// <summary>A date with its time. Parts that are left empty keep their value.</summary>
public sealed class DateTimeCheatField : PartsCheatField
{
    public override bool IsType(Type? type, CheatType cheatType) => type == typeof(DateTime) && (cheatType & CheatType.All) != 0;

    protected override Component?[] Inputs()
    {
        string[] hints = ["year", "m", "d", "h", "min", "s"];
        Fields = [.. hints.Select((hint, i) => ConsoleKit.Input(hint).Left(i == 0 ? 56 : 42, i == 0 ? 0 : 16 + i * 46))];
        return Fields;
    }

    protected override void Refresh(object value)
    {
        var time = (DateTime)value;
        ShowHints(time.Year, time.Month, time.Day, time.Hour, time.Minute, time.Second);
    }

    protected override void Apply()
    {
        DateTime old = ReadValue() is DateTime now ? now : default;
        int[] parts = [old.Year, old.Month, old.Day, old.Hour, old.Minute, old.Second];
        for (int i = 0; i < parts.Length; i++)
            if (Fields[i].Text.Length > 0 && !int.TryParse(Fields[i].Text, CultureInfo.CurrentCulture, out parts[i]))
            {
                Log.Warning($"\"{Fields[i].Text}\" is no number for \"{_name.Text}\"");
                return;
            }

        try
        {
            SendAndEmpty(new DateTime(parts[0], parts[1], parts[2], parts[3], parts[4], parts[5], old.Kind));
        }
        catch (ArgumentOutOfRangeException)
        {
            Log.Warning($"\"{_name.Text}\": there is no such date");
        }
    }
}
