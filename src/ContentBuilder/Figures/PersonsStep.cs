using ContentBuilder.Building;
using Engine.Rigs;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Figures;

/// <summary>Persons: one skeleton with all clips, and a wardrobe for each gender.</summary>
internal sealed class PersonsStep : IBuildStep
{
    private const string Persons = "art/persons", Clips = "art/clips";

    public BundleInfo Bundle { get; } = new("Persons");

    public IReadOnlyList<string> Inputs { get; } =
        [$"{Persons}/index.json", $"{Persons}/body", $"{Persons}/head", $"{Clips}/index.json", $"{Clips}/clips.json", $"{Clips}/held"];

    public void Build(BuildContext context)
    {
        PersonIndex index = context.Content.ReadJson<PersonIndex>($"{Persons}/index.json");
        var shelf = new PartSpriteCache(context, "persons", pixelsPerUnit: 4);
        var rig = new PersonRig(index, Clips, context.Content, shelf);
        Dictionary<string, JObject> clips = context.Content.ReadJson<Dictionary<string, JObject>>($"{Clips}/clips.json");
        context.AddData("Person", RigFile.Write(rig.Build(clips)));
        foreach (string clip in clips.Keys)
            context.Define("clip", clip);

        context.AddData("Woman", RigFile.Write(new PersonSkins(index, rig, shelf, Persons, "female").Build()));
        context.AddData("Man", RigFile.Write(new PersonSkins(index, rig, shelf, Persons, "male").Build()));
        Gradients.Store(context, "SkinTones", index.SkinTones);
    }
}
