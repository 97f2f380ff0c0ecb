using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// Many short-lived pictures: rain, snow, dust. They begin somewhere in a box around the object, fly on their own from
/// there, and fade away. A turned or mirrored object turns each picture.
/// </summary>
public sealed class ParticleSystem : Renderer
{
    private struct Particle
    {
        public Vector2 Place, Velocity;
        public float Age, Life, Size;
        public int Frame;
        public Colour Colour;
    }

    private Particle[] _particles = new Particle[64];
    private int _count;
    private float _due, _played, _step;
    private Rect _area;

    /// <summary>Each particle shows one of them, or all in turn if it <see cref="IsFilm"/>.</summary>
    public IReadOnlyList<Sprite> Frames { get; set; } = [];

    public bool IsFilm { get; set; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }

    /// <summary>How long it makes new ones, in seconds; 0 goes on until <see cref="Stop"/>.</summary>
    public float Duration { get; set; }

    /// <summary>Width and height of the box in which they begin.</summary>
    public Vector2 Box { get; set; }

    /// <summary>
    /// The air that travels with the object, measured from it: who leaves it on one side comes back on the other. Empty for
    /// particles that go where they want.
    /// </summary>
    public Rect Air { get; set; }

    /// <summary>Units a second, between two corners.</summary>
    public (Vector2 From, Vector2 To) Velocity { get; set; }

    /// <summary>Seconds.</summary>
    public (float Min, float Max) Life { get; set; } = (1, 1);

    public (float Min, float Max) Size { get; set; } = (1, 1);

    /// <summary>The part of its life in which a particle appears, and again in which it vanishes.</summary>
    public float Fading { get; set; }

    /// <summary>What new particles begin with.</summary>
    public Colour StartColour { get; set; } = Colour.White;

    /// <summary>Whether it makes new ones.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Whether there is anything to see, now or soon.</summary>
    public bool IsAlive => IsPlaying || _count > 0;

    public int Count => _count;

    public override Rect Area => _area;

    public void Play()
    {
        if (!IsPlaying)
            _due = _played = 0;
        IsPlaying = true;
    }

    /// <summary>No new ones come; those in the air live on.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear() => _count = 0;

    /// <summary>Makes one at this place, whether it plays or not.</summary>
    public void Emit(Vector2 place)
    {
        if (Frames.Count == 0)
            return;
        if (_count == _particles.Length)
            Array.Resize(ref _particles, _count * 2);
        RandomSource chance = RandomSource.Looks;
        _particles[_count++] = new Particle
        {
            Place = place,
            Velocity = Between(Velocity.From, Velocity.To),
            Life = chance.Range(Life.Min, Life.Max),
            Size = chance.Range(Size.Min, Size.Max),
            Frame = chance.Next(0, Frames.Count),
            Colour = StartColour,
        };
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    protected internal override void OnFrame()
    {
        _step = Clock.Delta;
        if (IsPlaying)
            Emit();
        if (_count > 0)
            Move();
        Measure();
    }

    protected internal override void Draw(DrawList list, in Matrix3x2 place)
    {
        // Between two steps of the game they are still on their way.
        float late = (1 - SceneRenderer.Blend) * _step;
        Matrix3x2 turn = place with { Translation = Vector2.Zero };
        Rect view = list.View.Grow(Reach());
        for (int i = 0; i < _count; i++)
        {
            ref Particle particle = ref _particles[i];
            Vector2 at = particle.Place - particle.Velocity * late;
            if (!view.Contains(at))
                continue;
            int frame = IsFilm ? Math.Min((int)(particle.Age / particle.Life * Frames.Count), Frames.Count - 1) : particle.Frame;
            Colour colour = particle.Colour.WithAlpha(particle.Colour.A * Strength(particle));
            list.Sprite(Frames[frame], turn * new Matrix3x2(particle.Size, 0, 0, particle.Size, at.X, at.Y), colour.Packed);
        }
    }

    private void Emit()
    {
        _due += Rate * _step;
        _played += _step;
        Vector3 centre = Transform.Position;
        for (; _due >= 1; _due--)
        {
            Emit(new Vector2(centre.X, centre.Y) + Between(-Box / 2, Box / 2));
            // They begin all through the step, not in rows.
            if (_count > 0)
                _particles[_count - 1].Place += _particles[_count - 1].Velocity * (_step * RandomSource.Looks.NextSingle());
        }

        if (Duration > 0 && _played >= Duration)
            Stop();
    }

    private void Move()
    {
        Vector2 corner = new Vector2(Transform.Position.X, Transform.Position.Y) + Air.Min;
        for (int i = _count - 1; i >= 0; i--)
        {
            ref Particle particle = ref _particles[i];
            particle.Age += _step;
            if (particle.Age >= particle.Life)
            {
                particle = _particles[--_count];
                continue;
            }

            particle.Place += particle.Velocity * _step;
            if (Air.Width > 0)
                particle.Place -= Air.Size * Floor((particle.Place - corner) / Air.Size);
        }
    }

    private static Vector2 Between(Vector2 from, Vector2 to) =>
        new(RandomSource.Looks.Range(from.X, to.X), RandomSource.Looks.Range(from.Y, to.Y));

    private static Vector2 Floor(Vector2 v) => new(MathF.Floor(v.X), MathF.Floor(v.Y));

    private void Measure()
    {
        if (_count == 0)
        {
            _area = default;
            return;
        }

        Vector2 min = _particles[0].Place, max = min;
        for (int i = 1; i < _count; i++)
            (min, max) = (Vector2.Min(min, _particles[i].Place), Vector2.Max(max, _particles[i].Place));
        _area = Rect.FromCorners(min, max).Grow(Reach());
    }

    /// <summary>No picture goes farther than this from its place.</summary>
    private float Reach()
    {
        float reach = 0;
        foreach (Sprite sprite in Frames)
            reach = MathF.Max(reach, Vector2.Max(-sprite.Full.Min, sprite.Full.Max).Length());
        return reach * Size.Max;
    }

    private float Strength(in Particle particle) => Fading <= 0
        ? 1
        : Math.Clamp(MathF.Min(particle.Age, particle.Life - particle.Age) / (particle.Life * Fading), 0, 1);
}
