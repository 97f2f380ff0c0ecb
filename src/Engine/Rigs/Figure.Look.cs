using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Rigs;

/// <content>Chooses the attachments that are currently shown.</content>
public sealed partial class Figure
{
    private const float ShortestLook = 2, LongestLook = 6, BlinkSeconds = 0.12f;

    private readonly List<DrawStep> _steps = [];
    private readonly List<byte> _variants = [];
    private readonly List<byte> _worn = [];
    private Inputs _shown;
    private bool _isDressed, _isBlinking;
    private byte _moodEyes, _moodMouth;
    private float _nextBlink;

    /// <summary>Turn off for figures that pose for a portrait.</summary>
    public bool Blinks { get; set; } = true;

    /// <summary>What the face shows while the clip has no eyes of its own. An empty string is the person's usual face.</summary>
    public string Mood
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            _moodEyes = Rig.FindVariant("eyes " + value);
            _moodMouth = Rig.FindVariant("mouth " + value);
            _isDressed = false;
        }
    } = "";

    /// <summary>One sprite of the assembled figure.</summary>
    /// <param name="IsInk">True for the silhouettes below the art.</param>
    /// <param name="InHand">A held prop's transform, relative to its bone.</param>
    private readonly record struct DrawStep(Sprite Sprite, int Bone, int Slot, Paint Paint, bool IsInk, float Strength, Matrix3x2? InHand);

    /// <summary>Whether the figure carries a real item, which replaces the props of clips.</summary>
    public bool HasFullHands { get; set; }

    /// <summary>Whether the arms keep what they carry where it is, even if the clip needs them: a baby, for example.</summary>
    public bool HoldsFast { get; set; }

    /// <summary>Switches an attachment variant, such as that for old age, on or off. The last one has priority.</summary>
    public void Wear(string variant, bool isWorn)
    {
        byte index = Rig.FindVariant(variant);
        if (index == 0 || _worn.Contains(index) == isWorn)
            return;
        if (isWorn)
            _worn.Insert(0, index);
        else
            _worn.Remove(index);
        _isDressed = false;
    }

    private bool IsWorn(int variant) => _worn.Contains((byte)variant);

    /// <summary>Preloads every sprite that the figure would draw now.</summary>
    /// <returns>Whether all of them are loaded.</returns>
    public bool RequestSprites()
    {
        Dress();
        bool isReady = true;
        foreach (ref readonly DrawStep step in CollectionsMarshal.AsSpan(_steps))
            isReady &= TexturePages.Request(step.Sprite);
        return isReady;
    }

    /// <summary>In the background, somebody who turns round for the first time would be gone for a moment.</summary>
    private void LoadSprites()
    {
        if (_steps.Exists(static step => step.Sprite.IsMissing))
            TexturePages.Load(_steps.Select(static step => step.Sprite));
    }

    /// <summary>The clip that turns the head independently of the body.</summary>
    private AnimationClip? TurnedHead
    {
        get
        {
            foreach (FigureLayer layer in Layers)
                if (layer.Shown is { Look: not null } clip)
                    return clip;
            return null;
        }
    }

    private AnimationClip? ArmsClip
    {
        get
        {
            foreach (FigureLayer layer in Layers)
                if (layer.Shown is { Look: null } clip)
                    return clip;
            return null;
        }
    }

    private void Blink(float seconds)
    {
        _nextBlink -= seconds;
        _isBlinking = Blinks && _nextBlink < BlinkSeconds;
        if (_nextBlink <= 0)
            _nextBlink = RandomSource.Looks.Range(ShortestLook, LongestLook);
    }

    /// <summary>Chooses the attachments again if any of their inputs has changed.</summary>
    private void Dress()
    {
        var wanted = new Inputs(_body.Phase, LegsClip, ArmsClip, TurnedHead, _isBlinking, HasFullHands);
        if (_isDressed && wanted == _shown)
            return;
        _shown = wanted;
        _isDressed = true;
        _steps.Clear();

        Phase? phase = wanted.Body;
        Side side = phase?.Side ?? Side.Front, head = wanted.Head?.Look?.Side ?? side;
        CollectVariants(phase, wanted.Head);
        Run[] runs = Rig.Orders[OrderOf(phase, side, wanted.Arms)].For(head);
        foreach (Run run in runs)
            AddRun(run, phase, side, head, ink: true, 1);
        foreach (Run run in runs)
        {
            if (run.Contact > 0)
                AddRun(run, phase, side, head, ink: true, run.Contact);
            AddRun(run, phase, side, head, ink: false, 1);
        }
    }

    private void CollectVariants(Phase? phase, AnimationClip? head)
    {
        _variants.Clear();
        if (IsOnFurniture)
            _variants.Add(Rig.FindVariant("off the ground"));
        if (head is not null)
            _variants.AddRange(head.Phases[0].Variants);
        if (phase is not null)
            _variants.AddRange(phase.Variants);
        _variants.AddRange((LegsClip ?? Clip)?.Posture ?? []);
        if (_isBlinking)
            _variants.Add(Rig.FindVariant("blink"));
        // Laughing eyes don't go with a sad mouth, closed ones do.
        if (!_variants.Exists(variant =>
            Rig.Variants[variant] is var name && name.StartsWith("eyes ", StringComparison.Ordinal) && name != "eyes asleep"))
        {
            _variants.Add(_moodEyes);
            _variants.Add(_moodMouth);
        }

        _variants.AddRange(_worn);
    }

    // Carrying arms are drawn in front of the body, unless the clip sets their order itself.
    private static int OrderOf(Phase? phase, Side side, AnimationClip? arms)
    {
        int order = phase?.Order ?? (int)side;
        return order == (int)side && arms is not null ? arms.PhaseAt(0).Order : order;
    }

    private void AddRun(Run run, Phase? phase, Side side, Side head, bool ink, float strength)
    {
        foreach (int part in run.Parts)
        {
            Part data = Rig.Parts[part];
            if (FindHeld(phase, part) is { } held)
            {
                Add(ink ? held.Picture.Shell : held.Picture.Art, data, held.Bone, ink, strength, held);
                continue;
            }

            Attachment picture = _skin.Find(part, Rig.IsBelow(data.Bone, Rig.HeadBone) ? head : side, CollectionsMarshal.AsSpan(_variants));
            if (ink)
            {
                Add(picture.Shell, data, data.Bone, ink: true, strength);
                continue;
            }

            Add(picture.Art, data, data.Bone, ink: false, strength);
            Add(picture.Coat, data with { Paint = Paint.Coat }, data.Bone, ink: false, strength);
        }
    }

    private Held? FindHeld(Phase? phase, int part)
    {
        if (phase is not null)
            foreach (Held held in phase.Holds)
                if (held.Part == part && !(held.InHand && HasFullHands))
                    return held;
        return null;
    }

    private void Add(string? name, Part part, int bone, bool ink, float strength, Held? held = null)
    {
        if (name is null || _findSprite(name) is not { } sprite)
            return;
        Matrix3x2? place = held is null
            ? null
            : Matrix3x2.CreateRotation(held.Turn * MathF.PI / 180) * Matrix3x2.CreateTranslation(held.At);
        _steps.Add(new DrawStep(sprite, bone, part.Slot, part.Paint, ink, strength, place));
    }

    /// <summary>What the attachments depend on.</summary>
    private readonly record struct Inputs(
        Phase? Body, AnimationClip? Legs, AnimationClip? Arms, AnimationClip? Head, bool IsBlinking, bool HasFullHands);
}
