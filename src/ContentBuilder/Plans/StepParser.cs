using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Plans;

/// <summary>Reads the third column: what happens, one step after the other.</summary>
internal sealed partial class StepParser(PlanRow row, PlanNames names, bool isForPets)
{
    private static readonly Dictionary<string, string> s_needs = new()
    {
        ["energy"] = "energy",
        ["dirt"] = "dirtiness",
        ["hunger"] = "hunger",
        ["poo"] = "poo",
        ["happiness"] = "happiness",
        ["trend"] = "happiness trend",
        ["health"] = "health",
        ["training"] = "training",
    };

    /// <summary>The available utterances, each mapped to its male voice sound.</summary>
    private static readonly Dictionary<string, string> s_voices = new()
    {
        ["oh"] = "oh_#",
        ["no"] = "no_#",
        ["hmm"] = "HmmMale1",
        ["mumble"] = "MaleMumble1",
        ["eww"] = "MaleEwww_01",
        ["yay"] = "MaleYay1",
        ["ouch"] = "MalePain1",
        ["whine"] = "MaleWhiney_01",
        ["hey"] = "MaleHey3",
        ["ah"] = "Ohman8",
    };

    private readonly JObject _data = [];
    private string _action = "";

    public static IEnumerable<JObject> Read(PlanRow row, string steps, PlanNames names, bool isForPets) =>
        steps.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(step => new StepParser(row, names, isForPets).ReadStep(step));

    public static JObject Step(string action, string miscStr = "") =>
        new() { ["action"] = action, ["data"] = miscStr.Length > 0 ? new JObject { ["miscStr"] = miscStr } : new JObject() };

    private JObject ReadStep(string text)
    {
        MatchCollection fields = Fields().Matches(text);
        text = Fields().Replace(text, "").Trim();
        if (!ReadLabel(text) && !ReadVerb(text) && !ReadClip(text))
            throw row.Fault($"nobody knows the step \"{text}\"");
        foreach (Match field in fields)
            SetField(field.Groups[1].Value, field.Groups[2].Value);
        CheckClips();
        return new JObject { ["action"] = _action, ["data"] = _data };
    }

    /// <summary>"@Label" leaves the choice to code; others are steps by their full name, perhaps with a time.</summary>
    private bool ReadLabel(string text)
    {
        if (text.StartsWith('@'))
        {
            if (!PlanNames.IsDecision(text[1..]))
                throw row.Fault($"nobody can decide \"{text}\"");
            return Set("decision", text[1..]);
        }

        if (names.IsStep(text))
            return Set(text);
        Match timed = Timed().Match(text);
        if (!timed.Success || !names.IsStep(timed.Groups[1].Value))
            return false;
        SetTime(timed.Groups[2].Value);
        return Set(timed.Groups[1].Value);
    }

    private bool ReadVerb(string text)
    {
        int space = text.IndexOf(' ');
        (string verb, string rest) = space < 0 ? (text, "") : (text[..space], text[(space + 1)..].Trim());
        switch (verb)
        {
            case "go" or "sit" or "run" or "crawl" or "sprint" when rest.Length > 0:
                return ReadWalk(verb, rest);
            case "stroll":
                (string duration, string range) = rest.Split(' ') is [var time, var far] ? (time, far) : (rest, "");
                SetTime(duration);
                SetRange(range);
                return Set("wander");
            case "switch" when rest is "on" or "off":
                return Set(rest == "on" ? "activate furniture" : "deactivate furniture", "planObject");
            case "on" or "off" when rest.Length > 0:
                return Set(verb == "on" ? "activate prop" : "deactivate prop", rest);
            case "add":
                return Set("insert plan", rest);
            case "think":
                return Set("set behavior label", names.Thoughts(row, rest));
            case "say" when isForPets && rest is "Call" or "Happy" or "Upset":
                return Set("sound on", rest);
            case "say" when s_voices.TryGetValue(rest, out string? voice):
                return Set("sound on", $"GetVocalization,{voice}");
            case "find":
                _data["miscBool"] = true;
                return Set("find a furniture type", rest);
            case "carry":
                return Set("carry", rest);
            case "face":
                return ReadFacing("SW", "SE", "NW", "NE");
            case "toward":
                return ReadFacing("NE", "NW", "SE", "SW");
            default:
                return verb[0] is '+' or '-' && ReadNeed(verb, rest);
        }
    }

    /// <summary>"go FrontDoor,OfficeRug/40": to one of them, up to 40 units beside it.</summary>
    private bool ReadWalk(string gait, string rest)
    {
        int slash = rest.IndexOf('/');
        SetRange(slash < 0 ? "" : rest[(slash + 1)..]);
        _data["objectTarget"] = new JArray((slash < 0 ? rest : rest[..slash]).Split(','));
        if (gait == "sit")
            _data["miscBool"] = true;
        else if (gait != "go")
            _data["miscStr2"] = gait;
        return Set("go");
    }

    /// <summary>"+energy 50~20", "-hunger 30 paid".</summary>
    private bool ReadNeed(string verb, string rest)
    {
        if (!s_needs.TryGetValue(verb[1..], out string? need))
            return false;
        string[] words = rest.Split(' ');
        string[] amount = words[0].Split('~');
        _data["miscInt"] = int.Parse(amount[0], CultureInfo.InvariantCulture);
        if (amount.Length > 1)
            _data["miscInt2"] = int.Parse(amount[1], CultureInfo.InvariantCulture);
        if (words[^1] == "paid")
            _data["miscBool"] = true;
        return Set((verb[0] == '+' ? "increase " : "decrease ") + need);
    }

    /// <summary>Faces the direction that the plan's furniture requires, however that is rotated.</summary>
    private bool ReadFacing(params ReadOnlySpan<string> ways)
    {
        for (int i = 0; i < ways.Length; i++)
            _data[i == 0 ? "miscStr" : $"miscStr{i + 1}"] = $"Face-{ways[i]}";
        _data["miscStr5"] = "Face-SW";
        return Set("orientation insert");
    }

    /// <summary><see cref="PlanChecks"/> checks the clips of pets.</summary>
    private void CheckClips()
    {
        if (isForPets || _action is not ("play anim" or "slide"))
            return;
        float seconds = ((float?)_data["time"] ?? 0) + ((float?)_data["timeRandom"] ?? 0);
        foreach (string clip in ((string?)_data["miscStr"] ?? "").Split(',', StringSplitOptions.TrimEntries))
            if (names.FindFault(clip, seconds) is { } fault)
                throw row.Fault(fault);
    }

    /// <summary>"Nod,Sigh 2": one of the clips, for two seconds.</summary>
    private bool ReadClip(string text)
    {
        Match timed = Timed().Match(text);
        if (!timed.Success)
            return false;
        SetTime(timed.Groups[2].Value);
        return Set("play anim", timed.Groups[1].Value);
    }

    private bool Set(string action, string miscStr = "")
    {
        _action = action;
        if (miscStr.Length > 0)
            _data["miscStr"] = miscStr;
        return true;
    }

    /// <summary>"20~10": twenty seconds and up to ten more.</summary>
    private void SetTime(string text)
    {
        string[] parts = text.Split('~');
        _data["time"] = float.Parse(parts[0], CultureInfo.InvariantCulture);
        if (parts.Length > 1)
            _data["timeRandom"] = float.Parse(parts[1], CultureInfo.InvariantCulture);
    }

    private void SetRange(string text)
    {
        if (text.Length > 0)
            _data["xRandom"] = _data["yRandom"] = float.Parse(text, CultureInfo.InvariantCulture);
    }

    private void SetField(string field, string value) =>
        _data[field] = field == "objectTarget" ? new JArray(value.Split(','))
            : bool.TryParse(value, out bool flag) ? flag
            // The game would stumble over a count of 2.0, and read the whole table once more.
            : int.TryParse(value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int count) ? count
            : float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number
            : value;

    /// <summary>A field of the step by its own name: "wait 3 miscStr=NE".</summary>
    [GeneratedRegex(@" (\w+)=(\S+)")]
    private static partial Regex Fields();

    [GeneratedRegex(@"^(.+?) (\d+(?:\.\d+)?(?:~\d+(?:\.\d+)?)?)$")]
    private static partial Regex Timed();
}
