using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using ContentBuilder.Building;
using SkiaSharp;

namespace ContentBuilder.Pictures;

/// <summary>
/// Reads the subset of SVG that our drawings use: groups, outlines, flat paint, clip paths and reuse.
/// Anything else is reported as an error, so that nothing is silently dropped.
/// </summary>
internal sealed partial class SvgReader
{
    private static readonly HashSet<string> s_ignored = ["title", "desc", "metadata", "style"];

    private readonly string _file;
    private readonly Dictionary<string, SvgElement> _definitions = new(StringComparer.Ordinal);
    private readonly List<(SvgElement Target, string Reference)> _clips = [];
    private readonly List<(SvgElement Target, string Reference)> _uses = [];

    private SvgReader(string file) => _file = file;

    public static Drawing Read(string file, string text) => new SvgReader(file).Read(text);

    public static SKColor? ParseColour(string text) =>
        text == "none" ? null : SKColor.TryParse(text, out SKColor colour) ? colour : throw new FormatException($"\"{text}\" is no colour");

    private Drawing Read(string text)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(text), new XmlReaderSettings
            {
                IgnoreComments = true,
                IgnoreProcessingInstructions = true,
                IgnoreWhitespace = true,
                DtdProcessing = DtdProcessing.Ignore,
                XmlResolver = null,
            });
            reader.MoveToContent();
            if (reader.LocalName != "svg")
                throw new ContentException(_file, "", $"this is no SVG drawing, it starts with <{reader.LocalName}>");

            SvgElement root = ReadShape(reader)!;
            Connect();
            return new Drawing(_file, root, ViewBoxOf(root));
        }
        catch (XmlException error)
        {
            throw new ContentException(_file, $"line {error.LineNumber}", error.Message);
        }
    }

    private SvgElement? ReadShape(XmlReader reader)
    {
        int line = ((IXmlLineInfo)reader).LineNumber;
        string tag = reader.LocalName;
        if (s_ignored.Contains(tag))
        {
            reader.Skip();
            return null;
        }

        Dictionary<string, string> attributes = ReadAttributes(reader);
        SvgElement shape = Understand(line, () => Build(tag, attributes, line));
        if (shape.Id.Length > 0)
            _definitions.TryAdd(shape.Id, shape);
        if (attributes.TryGetValue("clip-path", out string? clip))
            _clips.Add((shape, ReferenceIn(clip)));
        if (tag == "use")
            _uses.Add((shape, attributes.GetValueOrDefault("href", "").TrimStart('#')));

        ReadChildren(reader, shape);
        return shape;
    }

    private void ReadChildren(XmlReader reader, SvgElement shape)
    {
        if (reader.IsEmptyElement)
        {
            reader.Read();
            return;
        }

        reader.Read();
        while (reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType != XmlNodeType.Element)
                reader.Read();
            else if (ReadShape(reader) is { } child)
                shape.Children.Add(child);
        }

        reader.Read();
    }

    private static Dictionary<string, string> ReadAttributes(XmlReader reader)
    {
        var attributes = new Dictionary<string, string>(reader.AttributeCount, StringComparer.Ordinal);
        while (reader.MoveToNextAttribute())
            attributes[reader.LocalName] = reader.Value;
        reader.MoveToElement();
        return attributes;
    }

    private static SvgElement Build(string tag, Dictionary<string, string> attributes, int line)
    {
        SKMatrix transform = attributes.TryGetValue("transform", out string? moves) ? ParseTransform(moves) : SKMatrix.Identity;
        if (tag == "use")
            transform = transform.PreConcat(SKMatrix.CreateTranslation(Number("x"), Number("y")));

        return new SvgElement
        {
            Tag = tag,
            Attributes = attributes,
            Line = line,
            Transform = transform,
            Outline = Outline(),
            Fill = attributes.TryGetValue("fill", out string? fill) ? ParseColour(fill) : SKColors.Black,
            Stroke = attributes.TryGetValue("stroke", out string? stroke) ? ParseColour(stroke) : null,
            StrokeWidth = Number("stroke-width", 1),
            Cap = attributes.GetValueOrDefault("stroke-linecap") switch
            {
                "round" => SKStrokeCap.Round,
                "square" => SKStrokeCap.Square,
                _ => SKStrokeCap.Butt,
            },
            Join = attributes.GetValueOrDefault("stroke-linejoin") switch
            {
                "round" => SKStrokeJoin.Round,
                "bevel" => SKStrokeJoin.Bevel,
                _ => SKStrokeJoin.Miter,
            },
            Dashes = attributes.TryGetValue("stroke-dasharray", out string? dashes) ? ParseDashes(dashes) : null,
            Opacity = Number("opacity", 1),
            OwnInk = attributes.ContainsKey("data-shell") ? Number("data-shell") : null,
        };

        float Number(string name, float otherwise = 0) =>
            attributes.TryGetValue(name, out string? text) ? ParseNumber(text) : otherwise;

        SKPath? Outline()
        {
            using var path = new SKPathBuilder();
            switch (tag)
            {
                case "svg" or "g" or "defs" or "clipPath" or "use" or "symbol":
                    return null;
                case "path":
                    return ParsePath();
                case "ellipse":
                    path.AddOval(Around(Number("cx"), Number("cy"), Number("rx"), Number("ry")));
                    break;
                case "circle":
                    path.AddOval(Around(Number("cx"), Number("cy"), Number("r"), Number("r")));
                    break;
                case "rect":
                    float rx = Number("rx", Number("ry"));
                    float ry = Number("ry", Number("rx"));
                    float width = Number("width");
                    float height = Number("height");
                    path.AddRoundRect(new SKRoundRect(
                        SKRect.Create(Number("x"), Number("y"), width, height), Math.Min(rx, width / 2), Math.Min(ry, height / 2)));
                    break;
                default:
                    throw new FormatException($"<{tag}> is not used in drawings; turn it into a path");
            }

            return path.Detach();
        }

        SKPath ParsePath()
        {
            SKPath path = SKPath.ParseSvgPathData(attributes.GetValueOrDefault("d", ""))
                ?? throw new FormatException($"the outline \"{attributes["d"][..Math.Min(40, attributes["d"].Length)]}\" can't be read");
            path.FillType = attributes.GetValueOrDefault("fill-rule") == "evenodd" ? SKPathFillType.EvenOdd : SKPathFillType.Winding;
            return path;
        }
    }

    private static SKRect Around(float x, float y, float halfWidth, float halfHeight) =>
        new(x - halfWidth, y - halfHeight, x + halfWidth, y + halfHeight);

    private void Connect()
    {
        foreach ((SvgElement target, string reference) in _uses)
            target.Children.Add(Definition(target, reference));
        foreach ((SvgElement target, string reference) in _clips)
            target.Clip = Definition(target, reference);
    }

    private SvgElement Definition(SvgElement user, string id) =>
        _definitions.GetValueOrDefault(id)
        ?? throw new ContentException(_file, $"line {user.Line}", $"\"#{id}\" is used here, but nothing has that id");

    private static string ReferenceIn(string url) => url.Replace("url(#", "").TrimEnd(')');

    private SKRect ViewBoxOf(SvgElement root)
    {
        if (root["viewBox"] is not { } text)
            throw new ContentException(_file, $"line {root.Line}", "the drawing has no viewBox");
        float[] n = Understand(root.Line, () => ParseNumbers(text));
        return n.Length == 4 ? SKRect.Create(n[0], n[1], n[2], n[3])
            : throw new ContentException(_file, $"line {root.Line}", $"the viewBox \"{text}\" needs four numbers");
    }

    private T Understand<T>(int line, Func<T> read)
    {
        try
        {
            return read();
        }
        catch (FormatException error)
        {
            throw new ContentException(_file, $"line {line}", error.Message);
        }
    }

    private static SKMatrix ParseTransform(string text)
    {
        SKMatrix result = SKMatrix.Identity;
        foreach (Match call in TransformCall().Matches(text))
        {
            float[] n = ParseNumbers(call.Groups[2].Value);
            result = result.PreConcat((call.Groups[1].Value, n.Length) switch
            {
                ("translate", 1) => SKMatrix.CreateTranslation(n[0], 0),
                ("translate", 2) => SKMatrix.CreateTranslation(n[0], n[1]),
                ("scale", 1) => SKMatrix.CreateScale(n[0], n[0]),
                ("scale", 2) => SKMatrix.CreateScale(n[0], n[1]),
                ("rotate", 1) => SKMatrix.CreateRotationDegrees(n[0]),
                ("rotate", 3) => SKMatrix.CreateRotationDegrees(n[0], n[1], n[2]),
                ("skewX", 1) => SKMatrix.CreateSkew(MathF.Tan(n[0] * MathF.PI / 180), 0),
                ("skewY", 1) => SKMatrix.CreateSkew(0, MathF.Tan(n[0] * MathF.PI / 180)),
                ("matrix", 6) => new SKMatrix(n[0], n[2], n[4], n[1], n[3], n[5], 0, 0, 1),
                _ => throw new FormatException($"\"{call.Value}\" is no transform"),
            });
        }

        return result;
    }

    private static float[]? ParseDashes(string text)
    {
        if (text == "none")
            return null;
        float[] dashes = ParseNumbers(text);
        return dashes.Length % 2 == 0 ? dashes : [.. dashes, .. dashes];
    }

    private static float[] ParseNumbers(string text) =>
        Array.ConvertAll(text.Split((char[])[' ', ',', '\n', '\t'], StringSplitOptions.RemoveEmptyEntries), ParseNumber);

    private static float ParseNumber(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
            ? number
            : throw new FormatException($"\"{text}\" is no number");

    [GeneratedRegex(@"(\w+)\s*\(([^)]*)\)")]
    private static partial Regex TransformCall();
}
