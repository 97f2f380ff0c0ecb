using System.Numerics;
using Engine.Drawing;

namespace Engine.Rigs;

/// <summary>An animated figure: a rig, its skin and its current pose.</summary>
public sealed partial class Figure
{
    private readonly Func<string, Sprite?> _findSprite;
    private readonly ClipPlayer _body;
    private readonly BonePose[] _pose;
    private readonly FigureBone[] _bones;
    private readonly float[] _slotAlphas;
    private Skin _skin = new("");
    private float _mirror = 1;

    public Figure(Rig rig, Func<string, Sprite?> findSprite)
    {
        Rig = rig;
        _findSprite = findSprite;
        _body = new ClipPlayer(rig);
        _pose = new BonePose[rig.Bones.Length];
        _bones = Array.ConvertAll(rig.Bones, bone => new FigureBone(bone));
        _slotAlphas = new float[rig.Slots.Length];
        Array.Fill(_slotAlphas, 1);
        Layers = Array.ConvertAll(rig.Layers, name => new FigureLayer(rig, name));
        _placed = new Matrix3x2[rig.Bones.Length + 1];
        _nextBlink = RandomSource.Looks.Range(0, LongestLook);
        Array.Fill(_pose, BonePose.Rest);
        Place();
    }

    public Rig Rig { get; }

    public IReadOnlyList<FigureLayer> Layers { get; }

    public Skin Skin
    {
        get => _skin;
        set
        {
            _skin = value;
            _isDressed = false;
        }
    }

    /// <summary>-1 draws the whole figure mirrored, 1 as it is.</summary>
    public float ScaleX
    {
        get => _mirror;
        set
        {
            if (_mirror == value)
                return;
            _mirror = value;
            Place();
        }
    }

    /// <summary>The side from which the body is seen now.</summary>
    public Side Side => _body.Phase?.Side ?? Side.Front;

    /// <summary>Its height relative to the source art.</summary>
    public float BodySize => _bones.Length == 0 ? 1 : _bones[0].Scale.Y;

    public AnimationClip? Clip => _body.Clip;

    /// <summary>Seconds since the clip began, at its own speed.</summary>
    public float Time => _body.Time;

    /// <summary>Whether a clip that doesn't repeat has reached its end.</summary>
    public bool IsClipOver => _body.IsOver;

    /// <summary>Raised when the clip reaches one of its events; the argument is the event's name.</summary>
    public event Action<string>? ClipEventRaised;

    /// <summary>Playback speed; 1 is normal.</summary>
    public float Rate { get; set; } = 1;

    /// <summary>Cross-fades to a clip; does nothing if it is already playing.</summary>
    /// <param name="start">Where to begin, as a fraction of the clip.</param>
    public void Play(AnimationClip clip, float start = 0) => _body.Play(clip, start);

    /// <summary>Restarts the current clip.</summary>
    public void Restart() => _body.Restart();

    public FigureBone? FindBone(string name) => Rig.FindBone(name) is var index and >= 0 ? _bones[index] : null;

    public float GetSlotAlpha(int slot) => _slotAlphas[slot];

    public void SetSlotAlpha(int slot, float alpha)
    {
        _slotAlphas[slot] = alpha;
        _isMeasured = false;
    }

    /// <summary>Advances the animation and updates the bones.</summary>
    public void Advance(float seconds)
    {
        float before = Time;
        _body.Advance(seconds, Rate);
        if (ClipEventRaised is not null)
            RaiseEvents(before);
        foreach (FigureLayer layer in Layers)
        {
            layer.IsSilent = !HoldsFast && Clip is { SilentLayer: >= 0 } clip && Rig.Layers[clip.SilentLayer] == layer.Name;
            layer.Advance(seconds);
        }

        Blink(seconds);
        _body.Sample(Skin.Stride);
        _body.Pose.CopyTo(_pose, 0);
        PoseLegs(seconds);
        foreach (FigureLayer layer in Layers)
            layer.Apply(_pose, layer.Clip?.Look is null || _mirror > 0 ? -1 : Rig.HeadBone);
        Place();
    }

    private void RaiseEvents(float before)
    {
        bool hasWrapped = Time < before;
        foreach (ClipEvent happening in Clip?.Events ?? [])
            if (hasWrapped ? happening.Time >= before || happening.Time < Time : happening.Time >= before && happening.Time < Time)
                ClipEventRaised!(happening.Name);
    }

    /// <summary>Computes every bone's transform from the pose.</summary>
    private void Place()
    {
        Side side = Side;
        AnimationClip? turned = TurnedHead;
        for (int i = 0; i < _bones.Length; i++)
        {
            FigureBone bone = _bones[i];
            BonePose pose = _pose[i];
            AddStances(i, side, ref pose);
            Vector2 pivot = bone.Data.PivotOn(side), scale = pose.Scale;
            bool isRoot = bone.Data.Parent < 0;
            if (!isRoot)
                scale *= bone.Data.Axis == 0 ? bone.Scale : new Vector2(bone.Scale.Y, bone.Scale.X);
            if (i == Rig.HeadBone && turned?.Look is { IsMirrored: true })
                scale.X = -scale.X;

            Matrix3x2 local = Local(pivot, pose.Turn, scale, pose.Move);
            Matrix3x2 above = isRoot ? RootOf(bone) : _bones[bone.Data.Parent].ToFigure;
            bone.ToFigure = local * above;
            bone.Position = Vector2.Transform(pivot, bone.ToFigure);
        }

        _isMeasured = false;
    }

    // Short figures are lifted, because they sit on furniture made for tall ones.
    private Matrix3x2 RootOf(FigureBone root) =>
        new(root.Scale.X * _mirror, 0, 0, root.Scale.Y, 0, RestHeight * (1 - root.Scale.Y));

    private void AddStances(int bone, Side side, ref BonePose pose)
    {
        foreach (ref readonly Stance stance in Rig.Stances.AsSpan())
        {
            if (stance.Bone != bone || !IsWorn(stance.Variant))
                continue;
            float sign = side == Side.Back && Rig.BackMirrorsPose ? -1 : 1;
            pose.Turn += stance.Turn * sign;
            pose.Move += new Vector2(stance.X * sign, stance.Y);
        }
    }

    /// <summary>Scales and rotates about the joint, then translates.</summary>
    private static Matrix3x2 Local(Vector2 pivot, float degrees, Vector2 scale, Vector2 move)
    {
        (float sin, float cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        float a = cos * scale.X, b = sin * scale.X, c = -sin * scale.Y, d = cos * scale.Y;
        return new Matrix3x2(a, b, c, d, pivot.X + move.X - a * pivot.X - c * pivot.Y, pivot.Y + move.Y - b * pivot.X - d * pivot.Y);
    }
}
