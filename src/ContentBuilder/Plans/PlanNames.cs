extern alias Game;

using ContentBuilder.Art;
using ContentBuilder.Building;
using Engine.Rigs;
using Game::Hearthvale.Character;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Plans;

/// <summary>What plans can name: the steps and decisions that the game knows, clips and thoughts.</summary>
internal sealed class PlanNames
{
    private static readonly HashSet<string> s_petSteps = [.. Game::PlanStepTable.Of(typeof(Game::Pet)).Labels];
    private static readonly HashSet<string> s_steps = [.. Game::PlanStepTable.Of(typeof(Game::Villager)).Labels, .. s_petSteps];

    /// <summary>The files of all pieces that players can place.</summary>
    public const string Furniture = "objects/furniture/*.json";

    /// <summary>Leaves the choice to the object in use.</summary>
    private const string AskObject = "Decide";

    /// <summary>How often a gesture can be repeated without a pause.</summary>
    private const int MostRounds = 10;

    private readonly PeepAnimationActions _clips;
    private readonly PetAnimationActions[] _petClips;
    private readonly HashSet<int> _clipsWithThings;
    private readonly HashSet<string> _thoughts;
    private readonly HashSet<string> _furniture = [], _furnitureStates = [];

    public PlanNames(ContentFolder content)
    {
        JObject clips = content.ReadJson<JObject>("art/clips/clips.json");
        _clips = new PeepAnimationActions(ClipsIn(clips));
        _clipsWithThings = [.. clips.Properties().Where(static clip => clip.Value["holds"] is not null).Select(clip => IdOf(clip.Name))];
        _petClips = [.. content.ReadJson<Dictionary<string, JObject>>("art/pets/clips.json")
            .Where(kind => Enum.TryParse<Game::PetType>(kind.Key, out _))
            .Select(kind => new PetAnimationActions(ClipsIn(kind.Value)))];
        _thoughts = [.. Tables.Sheet.Read(content, "texts/thoughts.tsv", ["key", "text", "note"]).Rows.Select(thought => thought["key"])];
        foreach (string file in content.Files(Furniture))
        {
            PieceFile piece = content.ReadJson<PieceFile>(file);
            _furniture.UnionWith([piece.Type, Path.GetFileNameWithoutExtension(file)]);
            _furnitureStates.UnionWith(piece.States.Select(static state => state.Id));
        }
    }

    public static IEnumerable<string> Steps => s_steps;

    public bool IsStep(string label) => s_steps.Contains(label);

    public static bool IsPetStep(string label) => s_petSteps.Contains(label);

    public static bool IsPetDecision(string label) => label == AskObject || Game::Pet.Decides(label);

    public static bool IsDecision(string label) => label == AskObject || Game::Decisions.IsKnown(label) || Game::Pet.Decides(label);

    /// <summary>Whether a name is a type or a model of furniture, of which several can stand there.</summary>
    public bool IsFurniture(string name) => _furniture.Contains(name);

    public bool IsStateOfFurniture(string name) => _furnitureStates.Contains(name);

    /// <returns>Why nobody can play a clip for so many seconds, or null.</returns>
    public string? FindFault(string name, float seconds)
    {
        (int id, bool isMissing) = _clips.NameToActionId(name, BodyDirection.SouthWest);
        if (isMissing)
            return $"there is no clip \"{name}\"";
        AnimationClip clip = _clips.ClipOf(id);
        if (IsFromBehind(name) && clip.Name.EndsWith("SW", StringComparison.Ordinal))
            return $"\"{clip.Name}\" has no view from behind";
        return clip.IsLoop || seconds <= MostRounds * clip.Length || PeepAnimationActions.IsRest(name) ? null
            : $"\"{name}\" is over after {clip.Length} of {seconds} seconds; take a clip that goes on";
    }

    /// <summary>Whether the clip puts something into the hands, such as a book.</summary>
    public bool HoldsThing(string clip) => _clipsWithThings.Contains(IdOf(clip));

    /// <summary>Whether every kind of pet has the clip.</summary>
    public bool IsPetClip(string name) => Array.TrueForAll(_petClips, kind => !kind.NameToActionId(name, BodyDirection.SouthWest).Missing);

    /// <summary>The thoughts under a key, one of which is shown.</summary>
    public string Thoughts(PlanRow row, string key) =>
        Thoughts(key) is { Length: > 0 } thoughts ? thoughts : throw row.Fault($"there is no text \"{key}\" in texts/thoughts.tsv");

    /// <summary>The thoughts that go with a plan, one of which is shown.</summary>
    public string ThoughtsOf(string plan) => Thoughts($"Behavior{plan}");

    private int IdOf(string clip) => _clips.NameToActionId(clip, BodyDirection.SouthWest).Id;

    private string Thoughts(string key) =>
        string.Join(',', Enumerable.Range(1, 9).Select(i => $"{key}{(i == 1 ? "" : i)}").Where(_thoughts.Contains));

    private static bool IsFromBehind(string name) =>
        name.EndsWith(" NW", StringComparison.Ordinal) || name.EndsWith(" NE", StringComparison.Ordinal);

    private static AnimationClip[] ClipsIn(JObject clips) =>
    [
        .. clips.Properties().Select(clip => new AnimationClip
        {
            Name = clip.Name, Length = (float)clip.Value["length"]!, IsLoop = (bool)clip.Value["loop"]!, Tracks = [], Phases = [],
        }),
    ];
}
