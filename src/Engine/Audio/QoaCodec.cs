using System.Buffers.Binary;

namespace Engine.Audio;

/// <summary>
/// The QOA audio codec: 5:1 compression in parts that decode independently. A part is 5,120 samples per channel; a slice packs 20 samples
/// into 8 bytes.
/// </summary>
public static class QoaCodec
{
    public const int PartLength = SliceLength * SlicesInPart;
    private const int SliceLength = 20, SlicesInPart = 256, HeaderLength = 8;
    private const uint Magic = 0x716f6166; // "qoaf"

    /// <summary>The quantisation step of each of the 16 scale factors.</summary>
    private static readonly int[] s_steps = [.. Enumerable.Range(1, 16).Select(i => (int)Math.Round(Math.Pow(i, 2.75)))];

    /// <summary>The dequantised values of the eight codes, for each scale factor.</summary>
    private static readonly int[] s_values =
        [.. s_steps.SelectMany(step =>
            new[] { 0.75, -0.75, 2.5, -2.5, 4.5, -4.5, 7, -7 }.Select(v => (int)Math.Round(v * step, MidpointRounding.AwayFromZero)))];

    /// <summary>The nearest code for a difference of -8 to 8 steps.</summary>
    private static readonly byte[] s_codes = [7, 7, 7, 5, 5, 3, 3, 1, 0, 0, 2, 2, 4, 4, 6, 6, 6];

    /// <summary>LMS filter: predicts the next sample from the last four and adapts to the error.</summary>
    private struct Predictor
    {
        public int H0, H1, H2, H3, W0, W1, W2, W3;

        public readonly int Next => (H0 * W0 + H1 * W1 + H2 * W2 + H3 * W3) >> 13;

        public void Learn(int sample, int residual)
        {
            int delta = residual >> 4;
            W0 += H0 < 0 ? -delta : delta;
            W1 += H1 < 0 ? -delta : delta;
            W2 += H2 < 0 ? -delta : delta;
            W3 += H3 < 0 ? -delta : delta;
            H0 = H1;
            H1 = H2;
            H2 = H3;
            H3 = sample;
        }

        public readonly void Write(Span<byte> target)
        {
            Span<int> values = [H0, H1, H2, H3, W0, W1, W2, W3];
            for (int i = 0; i < 8; i++)
                BinaryPrimitives.WriteInt16BigEndian(target[(2 * i)..], (short)values[i]);
        }

        public static Predictor Read(ReadOnlySpan<byte> data)
        {
            Span<int> v = stackalloc int[8];
            for (int i = 0; i < 8; i++)
                v[i] = BinaryPrimitives.ReadInt16BigEndian(data[(2 * i)..]);
            return new Predictor { H0 = v[0], H1 = v[1], H2 = v[2], H3 = v[3], W0 = v[4], W1 = v[5], W2 = v[6], W3 = v[7] };
        }
    }

    /// <summary>The header of an encoded sound.</summary>
    /// <param name="Length">Samples per channel.</param>
    public readonly record struct Format(int Length, int Channels, int Rate)
    {
        public float Seconds => Length / (float)Rate;
    }

    /// <exception cref="InvalidDataException">The data is not QOA, or is truncated.</exception>
    public static Format Read(ReadOnlySpan<byte> data)
    {
        if (data.Length < HeaderLength + 8 || BinaryPrimitives.ReadUInt32BigEndian(data) != Magic)
            throw new InvalidDataException("This is no packed sound.");
        uint length = BinaryPrimitives.ReadUInt32BigEndian(data[4..]), head = BinaryPrimitives.ReadUInt32BigEndian(data[8..]);
        var format = new Format((int)length, (int)(head >> 24), (int)(head & 0xFFFFFF));
        if (format.Length <= 0 || format.Channels is not (1 or 2) || format.Rate == 0 || data.Length < PackedLength(format))
            throw new InvalidDataException("The packed sound is damaged.");
        return format;
    }

    /// <summary>Decodes one part into interleaved samples.</summary>
    /// <returns>The number of samples per channel.</returns>
    public static int Unpack(ReadOnlySpan<byte> data, in Format format, int part, Span<short> target)
    {
        int channels = format.Channels, length = Math.Min(PartLength, format.Length - part * PartLength);
        ReadOnlySpan<byte> from = data[(HeaderLength + part * PartSize(channels, SlicesInPart))..];
        ReadOnlySpan<byte> slices = from[(8 + 16 * channels)..];
        for (int channel = 0; channel < channels; channel++)
        {
            var predictor = Predictor.Read(from[(8 + 16 * channel)..]);
            for (int start = 0, at = 8 * channel; start < length; start += SliceLength, at += 8 * channels)
            {
                ulong slice = BinaryPrimitives.ReadUInt64BigEndian(slices[at..]);
                int fineness = (int)(slice >> 60) * 8, end = Math.Min(start + SliceLength, length);
                for (int i = start; i < end; i++)
                {
                    int residual = s_values[fineness + (int)(slice >> 57 & 7)];
                    int sample = Clamp(predictor.Next + residual);
                    target[i * channels + channel] = (short)sample;
                    predictor.Learn(sample, residual);
                    slice <<= 3;
                }
            }
        }

        return length;
    }

    /// <param name="samples">Interleaved samples.</param>
    public static byte[] Pack(ReadOnlySpan<short> samples, int channels, int rate)
    {
        if (channels is not (1 or 2) || samples.Length < channels)
            throw new ArgumentException("A sound needs samples in one or two channels.", nameof(samples));
        var format = new Format(samples.Length / channels, channels, rate);
        byte[] data = new byte[PackedLength(format)];
        BinaryPrimitives.WriteUInt32BigEndian(data, Magic);
        BinaryPrimitives.WriteUInt32BigEndian(data.AsSpan(4), (uint)format.Length);

        Span<Predictor> predictors = [new() { W2 = -(1 << 13), W3 = 1 << 14 }, new() { W2 = -(1 << 13), W3 = 1 << 14 }];
        Span<int> before = [0, 0];
        Span<byte> rest = data.AsSpan(HeaderLength);
        for (int start = 0; start < format.Length; start += PartLength)
        {
            int length = Math.Min(PartLength, format.Length - start), size = PartSize(channels, Slices(length));
            BinaryPrimitives.WriteUInt32BigEndian(rest, (uint)(channels << 24 | rate));
            BinaryPrimitives.WriteUInt16BigEndian(rest[4..], (ushort)length);
            BinaryPrimitives.WriteUInt16BigEndian(rest[6..], (ushort)size);
            for (int channel = 0; channel < channels; channel++)
                predictors[channel].Write(rest[(8 + 16 * channel)..]);
            int at = 8 + 16 * channels;
            for (int i = 0; i < length; i += SliceLength)
                for (int channel = 0; channel < channels; channel++, at += 8)
                {
                    ReadOnlySpan<short> slice = samples.Slice((start + i) * channels, Math.Min(SliceLength, length - i) * channels);
                    ulong packed = PackSlice(slice, channel, channels, ref predictors[channel], ref before[channel]);
                    BinaryPrimitives.WriteUInt64BigEndian(rest[at..], packed);
                }

            rest = rest[size..];
        }

        return data;
    }

    /// <summary>Tries every scale factor, starting with the previous slice's, and keeps the one with the least error.</summary>
    private static ulong PackSlice(ReadOnlySpan<short> samples, int channel, int channels, ref Predictor predictor, ref int before)
    {
        ulong best = 0;
        long least = long.MaxValue;
        Predictor after = predictor;
        int chosen = before;
        for (int attempt = 0; attempt < 16; attempt++)
        {
            int fineness = attempt + before & 15, step = s_steps[fineness];
            Predictor trial = predictor;
            ulong slice = (ulong)fineness;
            long error = 0;
            for (int i = channel; i < samples.Length && error < least; i += channels)
            {
                int guess = trial.Next, scaled = Divide(samples[i] - guess, step);
                int code = s_codes[Math.Clamp(scaled, -8, 8) + 8], residual = s_values[fineness * 8 + code];
                int sample = Clamp(guess + residual);
                long off = samples[i] - sample;
                // Penalise large weights: they would distort the following samples.
                long strain = Math.Max(
                    0,
                    ((long)trial.W0 * trial.W0 + (long)trial.W1 * trial.W1
                        + (long)trial.W2 * trial.W2 + (long)trial.W3 * trial.W3 >> 18) - 0x8ff);
                error += off * off + strain * strain;
                trial.Learn(sample, residual);
                slice = slice << 3 | (uint)code;
            }

            if (error >= least)
                continue;
            least = error;
            best = slice;
            after = trial;
            chosen = fineness;
        }

        predictor = after;
        before = chosen;
        return best << 3 * (SliceLength - (samples.Length - channel + channels - 1) / channels);
    }

    // Rounds away from zero, so that a small difference isn't lost.
    private static int Divide(int value, int step)
    {
        int rounded = (Math.Abs(value) * 2 + step) / (2 * step);
        if (rounded == 0 && value != 0)
            rounded = 1;
        return value < 0 ? -rounded : rounded;
    }

    private static int Clamp(int sample) => Math.Clamp(sample, short.MinValue, short.MaxValue);

    private static int Slices(int length) => (length + SliceLength - 1) / SliceLength;

    private static int PartSize(int channels, int slices) => 8 + (16 + 8 * slices) * channels;

    private static long PackedLength(in Format format)
    {
        int whole = format.Length / PartLength, rest = format.Length % PartLength;
        return HeaderLength + (long)whole * PartSize(format.Channels, SlicesInPart)
            + (rest > 0 ? PartSize(format.Channels, Slices(rest)) : 0);
    }
}
