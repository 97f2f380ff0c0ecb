using System.Globalization;
using Engine;
using Engine.Interface;
using Engine.Text;

/// <summary>A slider for an amount of coins, with numbers along it.</summary>
public sealed class TripFundsSlider : Component
{
    private const int SmallestStep = 10, MostNumbers = 6;

    private Slider _slider = null!;
    private RectTransform _numbers = null!;

    public static TripFundsSlider Create(Action<int> moved)
    {
        TripFundsSlider made = Kit.Make<TripFundsSlider>(nameof(TripFundsSlider));
        return made.With(
            (made._slider = Kit.Slider(value => moved((int)value))).Top(36),
            (made._numbers = Kit.Group()).Bottom(26, 6, 14, 14));
    }

    public static string FormatNumber(int number) => number switch
    {
        >= 100_000_000 => (number / 1e6).ToString("0.#M", CultureInfo.InvariantCulture),
        >= 1_000_000 => (number / 1e6).ToString("0.##M", CultureInfo.InvariantCulture),
        >= 100_000 => (number / 1e3).ToString("0.#k", CultureInfo.InvariantCulture),
        >= 10_000 => (number / 1e3).ToString("0.##k", CultureInfo.InvariantCulture),
        _ => number.ToString("#,0", CultureInfo.InvariantCulture),
    };

    public void Init(int max)
    {
        _slider.IsWhole = true;
        _slider.Max = Math.Max(1, max);
        int step = Math.Max(SmallestStep, GameSave.TitleFlagInt("TripFundsInterval", 0));
        // The slider doesn't scroll, so it shows only as many steps as have room.
        step *= Math.Max(1, (int)Math.Ceiling((double)max / step / MostNumbers));
        for (int number = step; number <= max; number += step)
            _numbers.With(Kit.Note(FormatNumber(number), 15, Theme.Soft, TextAlign.Centre)
                .Pin(number / _slider.Max, 0.5f, (number / _slider.Max - 0.5f) * 70, 0, 70, 24));
    }

    /// <summary>Moves the handle without reporting it. An amount beyond the end leaves it there.</summary>
    public void NewValueInput(int value) => _slider.SetSilently(value);
}
