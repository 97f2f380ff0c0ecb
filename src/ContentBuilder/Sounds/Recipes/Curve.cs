using ContentBuilder.Sounds.Synthesis;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Sounds.Recipes;

/// <summary>A value that may change while a sound lasts: a number, a note, or points [[second, value], ...].</summary>
[JsonConverter(typeof(Reader))]
internal sealed class Curve(params (double Second, double Value)[] points)
{
    public static implicit operator Curve(double value) => new((0, value));

    public bool IsSteady => points.Length == 1;

    public double Start => points[0].Value;

    /// <param name="length">How many samples are wanted.</param>
    /// <param name="period">The length of a loop, after which the curve repeats; 0 if it doesn't loop.</param>
    /// <param name="isGeometric">Interpolates by equal ratios, as suits pitch.</param>
    public double[] Draw(int length, int period = 0, bool isGeometric = false)
    {
        double[] all = new double[length];
        if (IsSteady)
        {
            all.AsSpan().Fill(Start);
            return all;
        }

        int end = period > 0 ? Math.Min(period, length) : length;
        int at = 0;
        for (int p = 1; p < points.Length; p++)
        {
            (double Second, double Value) from = points[p - 1];
            (double Second, double Value) to = points[p];
            int steps = Math.Max(1, (int)Math.Round(to.Second * Sound.Rate) - (int)Math.Round(from.Second * Sound.Rate));
            double ratio = isGeometric ? Math.Pow(to.Value / from.Value, 1.0 / steps) : 0;
            double value = from.Value;
            for (int i = 0; i < steps && at < end; i++, value *= ratio)
                all[at++] = isGeometric ? value : from.Value + (to.Value - from.Value) * i / steps;
        }

        all.AsSpan(at, end - at).Fill(points[^1].Value);
        for (int i = end; i < length; i++)
            all[i] = all[i - end];
        return all;
    }

    private sealed class Reader : JsonConverter<Curve>
    {
        public override bool CanWrite => false;

        public override Curve? ReadJson(
            JsonReader reader,
            Type objectType,
            Curve? existingValue,
            bool hasExistingValue,
            JsonSerializer serializer)
        {
            var token = JToken.Load(reader);
            return token is JArray points
                ? new Curve([.. points.Select(point => ((double)point[0]!, Value(point[1]!)))])
                : Value(token);
        }

        public override void WriteJson(JsonWriter writer, Curve? value, JsonSerializer serializer) => throw new NotSupportedException();

        private static double Value(JToken token) =>
            token.Type == JTokenType.String ? Pitch.Hertz(Pitch.Note((string)token!)) : (double)token;
    }
}
