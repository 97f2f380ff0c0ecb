using ContentBuilder.Building;
using ContentBuilder.Pictures;
using Engine.Rigs;
using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace ContentBuilder.Figures;

/// <summary>Animals and babies: a skeleton with clips for each kind, and for each breed a skin for every coat pattern.</summary>
internal sealed class PetsStep : IBuildStep
{
    private const string Folder = "art/pets", Voices = Folder + "/voices.json";

    private static readonly string[] s_tones = ["light", "base", "shade", "deep"];

    public BundleInfo Bundle { get; } = new("Pets");

    public IReadOnlyList<string> Inputs { get; } =
        [$"{Folder}/index.json", $"{Folder}/clips.json", Voices, $"{Folder}/pet-*.svg", $"{Folder}/baby-*.svg"];

    public void Build(BuildContext context)
    {
        PetIndex index = context.Content.ReadJson<PetIndex>($"{Folder}/index.json");
        Dictionary<string, Dictionary<string, JObject>> clips =
            context.Content.ReadJson<Dictionary<string, Dictionary<string, JObject>>>($"{Folder}/clips.json");
        // Pets are small, but a portrait shows them as large as a person.
        var shelf = new PartSpriteCache(context, "pets", pixelsPerUnit: 8);
        Parallel.ForEach(index.Pets.Kinds, kind => BuildKind(context, shelf, index.Pets, kind.Key, clips[kind.Value.Clips]));
        StoreBreeds(context, index.Pets.Breeds);
        BuildNewborn(context, shelf, index.Babies.Newborn);
        BuildCrawling(context, shelf, index.Babies.Crawling, clips[index.Babies.Crawling.Clips]);
    }

    private static void StoreBreeds(BuildContext context, IReadOnlyList<BreedEntry> breeds)
    {
        Dictionary<string, Dictionary<string, string[]>> voices =
            context.Content.ReadJson<Dictionary<string, Dictionary<string, string[]>>>(Voices);
        context.AddJson("PetBreeds", breeds.Select(breed => new
        {
            breed.Type,
            breed.Breed,
            Colours = breed.AllowedColourIds,
            Voice = new { Sounds = voices[breed.Type].Select(sound => new { sound.Key, ClipNames = sound.Value }) },
        }));
        foreach ((string type, Dictionary<string, string[]> voice) in voices)
        {
            foreach (string sound in voice.Values.SelectMany(sounds => sounds))
                context.Need("effect", sound, Voices, type);
        }
    }

    private static void BuildKind(
        BuildContext context,
        PartSpriteCache shelf,
        AnimalIndex index,
        string name,
        Dictionary<string, JObject> clips)
    {
        KindEntry kind = index.Kinds[name];
        var rig = new AnimalRig(name, Read(shelf, kind.Front), Read(shelf, kind.Back));
        StoreRig(context, rig, name, clips);
        var skins = new AnimalSkins(rig, shelf, kind.ShadowRadius);
        foreach (BreedEntry breed in index.Breeds.Where(breed => breed.Type == name))
        {
            context.AddData($"{name}:{breed.Breed}",
                RigFile.Write([.. breed.CoatMaskByPatternId.Select((mask, i) => skins.Make($"{breed.Breed} {i}", breed.Parts, mask))]));
            Gradients.Store(context, $"{name}:{breed.Breed}", breed.Colours);
        }
    }

    private static void BuildNewborn(BuildContext context, PartSpriteCache shelf, IReadOnlyList<NewbornEntry> wraps)
    {
        var skins = new List<Skin>();
        AnimalRig? rig = null;
        foreach (NewbornEntry wrap in wraps)
        {
            rig = new AnimalRig("Newborn", Read(shelf, wrap.File), null);
            var painter = new AnimalSkins(rig, shelf, [0, 0]);
            skins.AddRange(wrap.WrapColours.Select(colour =>
                painter.Make($"{wrap.Wrap} {colour}", [], dress: DressOf(("wrap", colour), ("hair", wrap.Paint["hair"])))));
        }

        StoreRig(context, rig!, "Newborn", []);
        context.AddData("Newborn skins", RigFile.Write(skins));
    }

    private static void BuildCrawling(BuildContext context, PartSpriteCache shelf, CrawlingEntry baby, Dictionary<string, JObject> clips)
    {
        var rig = new AnimalRig("Crawling", Read(shelf, baby.Front), Read(shelf, baby.Back));
        StoreRig(context, rig, "Crawling", clips);
        var painter = new AnimalSkins(rig, shelf, baby.ShadowRadius);
        string[] hair = baby.PartChoices["hair"];
        context.AddData("Crawling skins", RigFile.Write([.. baby.RomperColours.Select((romper, i) => painter.Make(
            $"{romper}",
            [$"hair:{hair[i % hair.Length]}"],
            dress: DressOf(("romper", romper), ("hair", baby.HairColours[i % baby.HairColours.Length]))))]));
    }

    private static void StoreRig(BuildContext context, AnimalRig rig, string name, Dictionary<string, JObject> clips)
    {
        context.AddData(name, RigFile.Write(rig.Build($"{Folder}/clips.json", clips)));
        foreach (string clip in clips.Keys)
            context.Define("clip", $"{name}/{clip}");
    }

    private static AnimalDrawing Read(PartSpriteCache shelf, string file) => new(shelf.Read($"{Folder}/{file}"));

    private static ColourScheme DressOf(params (string Paint, string Base)[] paints) => new(paints
        .SelectMany(paint => s_tones.Select(tone => ($"{paint.Paint}.{tone}", Tones.Of(SKColor.Parse(paint.Base), tone))))
        .ToDictionary());
}
