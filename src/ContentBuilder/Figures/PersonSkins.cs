using ContentBuilder.Pictures;
using Engine.Rigs;
using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace ContentBuilder.Figures;

/// <summary>Builds the skins of persons: skin number n wears outfit n and has head n.</summary>
internal sealed class PersonSkins(PersonIndex index, PersonRig rig, PartSpriteCache shelf, string folder, string gender)
{
    private static readonly string[] s_views = ["front", "back"];
    private static readonly string[] s_shapes = ["sit", "elderly"];

    /// <summary>What people take off in bed and in the shower, by the names of the drawings.</summary>
    private static readonly string[] s_takenOff = ["hat", "beret", "beanie", "baseball", "cap", "visor", "glasses"];

    private readonly PersonPictures _pictures = new(index, shelf, folder);
    private readonly SpriteEntry[] _bodySprites = [.. index.Sprites.Where(sprite => !IsOnHead(index, sprite))];
    private readonly SpriteEntry[] _headSprites = [.. index.Sprites.Where(sprite => IsOnHead(index, sprite))];

    public Skin[] Build()
    {
        var skins = new Skin[index.SkinCount];
        Parallel.For(0, skins.Length, i => skins[i] = Build(index.Bodies[gender][i]));
        return skins;
    }

    private Skin Build(Outfit outfit)
    {
        var skin = new Skin($"{gender} {outfit.Id}") { Stride = outfit.LegSwing };
        foreach (string view in s_views)
        {
            Side side = view == "front" ? Side.Front : Side.Back;
            AddShadow(skin, side);
            AddBody(skin, outfit, view, side);
            AddHead(skin, HeadFor(outfit.Id), outfit.OwnSkinColours, view, side);
        }

        return skin;
    }

    // Always returns a head, whatever id a save holds.
    private Head HeadFor(int id)
    {
        Head[] heads = index.Heads[gender];
        return heads.FirstOrDefault(head => head.Id == id) ?? heads[id % heads.Length];
    }

    private void AddShadow(Skin skin, Side side)
    {
        int part = rig.PartOf("Shadow");
        skin.Set(part, side, 0, Oval("shadow", default, 52, 19, degrees: 0));
        skin.Set(part, side, rig.VariantOf("off the ground"), Attachment.None);
        skin.Set(part, side, rig.VariantOf("lying"), Lying("shadow lying", height: 0));
        // Clips for beds are drawn at their height, also when somebody sleeps on the floor.
        skin.Set(part, side, rig.VariantOf("lying in bed"), Lying("shadow in bed", rig.RestHeight("bed")));
    }

    private Attachment Lying(string name, float height) => Oval(name, new SKPoint(36, 6 - 4 * height), 170, 44, degrees: -24);

    private Attachment Oval(string name, SKPoint middle, float halfWidth, float halfHeight, float degrees)
    {
        SKRect area = SKMatrix.CreateRotationDegrees(degrees, middle.X, middle.Y).MapRect(
            new SKRect(middle.X - halfWidth, middle.Y - halfHeight, middle.X + halfWidth, middle.Y + halfHeight));
        Picture shadow = shelf.Paint(name, painter => painter.Paint(area, canvas =>
        {
            using var paint = new SKPaint { Color = Tones.Shadow.WithAlpha(61), IsAntialias = true };
            canvas.RotateDegrees(degrees, middle.X, middle.Y);
            canvas.DrawOval(middle.X, middle.Y, halfWidth, halfHeight, paint);
        }));
        return new Attachment(shelf.Store("Shadow", shadow));
    }

    private void AddBody(Skin skin, Outfit outfit, string view, Side side)
    {
        string bare = $"{folder}/{index.BodySkin[gender][view]}", clothes = $"{folder}/{outfit.FileOn(view)}";
        ColourScheme dress = _pictures.Dress(outfit.Pattern, outfit.Paint);
        foreach (SpriteEntry sprite in _bodySprites)
        {
            bool isSkin = sprite.Colouring == "skin";
            string file = isSkin ? bare : clothes;
            Piece? usual = Find(file, sprite.Name), usualCover = FindCover("");
            Set("", usual, usualCover);
            foreach (string shape in s_shapes)
            {
                Piece? special = Find(file, $"{sprite.Name}.{shape}"), specialCover = FindCover($".{shape}");
                if (special is not null || specialCover is not null)
                    Set(shape, special ?? usual, specialCover ?? usualCover);
            }

            // What is worn over this part of the skin.
            Piece? FindCover(string ending) => isSkin ? Find(clothes, sprite.Name[..^"_Tint".Length] + ending) : null;

            void Set(string variant, Piece? piece, Piece? cover) => skin.Set(
                rig.PartOf(sprite.Name),
                side,
                rig.VariantOf(variant),
                _pictures.Make(sprite, piece is null ? [] : [piece], dress, outfit.OwnSkinColours, cover));
        }
    }

    private Piece? Find(string file, string group) => shelf.Read(file).Has(group) ? new Piece(file, group) : null;

    /// <summary>A head sets all of its attachments, even the empty ones, because it may replace another head.</summary>
    private void AddHead(Skin skin, Head head, string[]? ownSkin, string view, Side side)
    {
        Dictionary<string, string[]> grown = head.On(view);
        Dictionary<string, string[]>? young = head.UntilAdult?.On(view);
        ColourScheme dress = _pictures.Dress("plain", head.Paint);
        ColourScheme youngDress = _pictures.Dress("plain", head.Paint, head.UntilAdult?.Paint);
        foreach (SpriteEntry sprite in _headSprites)
        {
            string name = sprite.Name;
            string[]? drawings = grown.GetValueOrDefault(name);
            bool isBlink = name == "Blink_Tint";
            // Nobody dyes their brows. Those of a mood serve children too.
            Attachment own = Make(drawings, name == "Brows" ? youngDress : dress);
            Attachment usual = isBlink || index.ShownWhenElderly.Contains(name) ? Attachment.None : own;
            Attachment onChild = index.HiddenUntilAdult.Contains(name)
                ? Attachment.None
                : Make(young?.GetValueOrDefault(name) ?? (usual == Attachment.None ? null : drawings), youngDress);
            Set("", usual);
            Set("elderly", isBlink ? Attachment.None : own);
            Set("young", onChild);
            if (name == "Hair_Headwear")
            {
                bool isTakenOff = drawings?.Any(IsTakenOff) == true;
                Set("bareheaded", isTakenOff ? Attachment.None : own);
                Set("young bareheaded", isTakenOff ? Attachment.None : onChild);
            }

            if (isBlink || name == "Eyes")
                Set("blink", isBlink == grown.ContainsKey("Blink_Tint") ? own : Attachment.None);

            Attachment Make(string[]? references, ColourScheme colours) =>
                _pictures.Make(sprite, PiecesOf(references, head), colours, ownSkin);

            void Set(string variant, Attachment picture) => skin.Set(rig.PartOf(name), side, rig.VariantOf(variant), picture);
        }

        AddMoods(skin, head, view == "front" && grown.ContainsKey("Eyes") ? youngDress : null, side);
    }

    /// <param name="dress">Null for heads that can't change their face.</param>
    private void AddMoods(Skin skin, Head head, ColourScheme? dress, Side side)
    {
        foreach (Dictionary<string, object> mood in index.Moods)
        {
            foreach (SpriteEntry sprite in _headSprites.Where(sprite =>
                sprite.Name is "Mouth_Tint" or "Mouth" or "Eyes" or "Brows" or "Tears" or "Blink_Tint"))
            {
                int part = rig.PartOf(sprite.Name);
                byte variant = rig.VariantOf(
                    $"{(sprite.Name.StartsWith("Mouth", StringComparison.Ordinal) ? "mouth" : "eyes")} {mood["name"]}");
                skin.Set(part, side, variant, dress is not null && mood.TryGetValue(sprite.Name, out object? references)
                    ? _pictures.Make(sprite, PiecesOf(((JArray)references).ToObject<string[]>(), head), dress)
                    : skin.Find(part, side));
            }
        }
    }

    private Piece[] PiecesOf(string[]? references, Head head) => [.. (references ?? []).Select(reference =>
    {
        string full = reference.Replace("{gender}", gender == "female" ? "woman" : "man", StringComparison.Ordinal)
            .Replace("{browWeight}", head.BrowWeight, StringComparison.Ordinal);
        int at = full.IndexOf('#', StringComparison.Ordinal);
        return new Piece($"{folder}/{full[..at]}", full[(at + 1)..]);
    })];

    private static bool IsTakenOff(string drawing) =>
        Array.Exists(s_takenOff, thing => drawing.Contains($"-{thing}-", StringComparison.Ordinal));

    private static bool IsOnHead(PersonIndex index, SpriteEntry sprite)
    {
        string bone = sprite.Bone;
        while (bone.Length > 0 && bone != "HeadRoot")
            bone = index.Bones.First(entry => entry.Name == bone).Parent;
        return bone.Length > 0;
    }
}
