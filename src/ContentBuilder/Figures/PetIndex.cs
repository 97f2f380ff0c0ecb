namespace ContentBuilder.Figures;

/// <summary>The contents of "pets/index.json": animals and babies.</summary>
internal sealed record PetIndex(AnimalIndex Pets, BabyIndex Babies);

internal sealed record AnimalIndex(IReadOnlyDictionary<string, KindEntry> Kinds, IReadOnlyList<BreedEntry> Breeds);

/// <param name="ShadowRadius">Half width and half height in drawing units.</param>
internal sealed record KindEntry(string Front, string Back, string Clips, float[] ShadowRadius);

/// <param name="Parts">Which of the drawing's choices the breed has, such as "ears:pointed".</param>
/// <param name="CoatMaskByPatternId">The drawing's mask for each pattern that a save may name.</param>
/// <param name="Colours">For each colour id the colours of the five greys, darkest first.</param>
internal sealed record BreedEntry(
    string Type,
    string Breed,
    string[] Parts,
    int[] CoatMaskByPatternId,
    string[][] Colours,
    int[] AllowedColourIds);

internal sealed record BabyIndex(IReadOnlyList<NewbornEntry> Newborn, CrawlingEntry Crawling);

internal sealed record NewbornEntry(string Wrap, string File, Dictionary<string, string> Paint, string[] WrapColours);

internal sealed record CrawlingEntry(
    string Front,
    string Back,
    string Clips,
    Dictionary<string, string[]> PartChoices,
    string[] RomperColours,
    string[] HairColours,
    float[] ShadowRadius);
