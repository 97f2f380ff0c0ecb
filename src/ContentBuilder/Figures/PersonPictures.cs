using ContentBuilder.Building;
using ContentBuilder.Pictures;
using Engine.Rigs;
using SkiaSharp;

namespace ContentBuilder.Figures;

/// <summary>A group of a drawing.</summary>
internal sealed record Piece(string File, string Group)
{
    public override string ToString() => $"{File}#{Group}";
}

/// <summary>Paints one attachment of a person: one or more groups in the colours of a skin.</summary>
internal sealed class PersonPictures(PersonIndex index, PartSpriteCache shelf, string folder)
{
    /// <param name="ownSkin">Fixed skin colours, unaffected by the skin tone.</param>
    /// <param name="cover">What is drawn over it on the same bone; a fully hidden attachment is left out.</param>
    public Attachment Make(
        SpriteEntry sprite,
        IReadOnlyList<Piece> pieces,
        ColourScheme dress,
        string[]? ownSkin = null,
        Piece? cover = null)
    {
        if (pieces.Count == 0)
            return Attachment.None;
        Picture art = Art(pieces, dress, sprite.Colouring == "skin" ? ownSkin : null);
        Picture? shell = sprite.Shell ? Shell(pieces, dress) : null;
        bool isHidden = cover is not null && PartSpriteCache.Covers(Art([cover], dress, null), art);
        bool isShellHidden = cover is not null && shell is not null && PartSpriteCache.Covers(Shell([cover], dress), shell);
        return isHidden && (isShellHidden || shell is null)
            ? Attachment.None
            : new Attachment(
                isHidden ? null : shelf.Store(sprite.Name, art),
                isShellHidden || shell is null ? null : shelf.Store(sprite.Name, shell));
    }

    public ColourScheme Dress(string pattern, params Dictionary<string, string>?[] choices)
    {
        var paints = new Dictionary<string, SKColor>();
        foreach ((string paint, string colour) in choices.SelectMany(choice => choice ?? []))
        {
            if (!index.Colours.TryGetValue(colour, out Dictionary<string, string>? tones))
                throw new ContentException($"{folder}/index.json", $"paint \"{paint}\"", $"there is no colour \"{colour}\"");
            foreach ((string tone, string value) in tones)
                paints[$"{paint}.{tone}"] = SKColor.Parse(value);
            paints[paint] = paints[$"{paint}.base"];
        }

        return new ColourScheme(paints, pattern);
    }

    private Pictures.Picture Art(IReadOnlyList<Piece> pieces, ColourScheme dress, string[]? ownSkin)
    {
        SvgElement[] shapes = ShapesOf(pieces);
        PaintOptions look = ownSkin is null ? dress.Look : dress.Look with { Recolour = Gradients.Recolour(ownSkin) };
        return shelf.Paint($"{string.Join('+', pieces)} {dress.KeyFor(shapes)} {ownSkin?[0]}", painter =>
        {
            foreach (SvgElement shape in shapes)
                painter.Art(shape, look);
        });
    }

    private Pictures.Picture Shell(IReadOnlyList<Piece> pieces, ColourScheme dress)
    {
        SvgElement[] shapes = ShapesOf(pieces);
        return shelf.Paint($"{string.Join('+', pieces)} shell", painter =>
        {
            foreach (SvgElement shape in shapes)
                painter.Shell(shape, SvgPainter.FigureInk, dress.Look);
        });
    }

    private SvgElement[] ShapesOf(IEnumerable<Piece> pieces) => [.. pieces.Select(piece => shelf.Read(piece.File).Group(piece.Group))];
}
