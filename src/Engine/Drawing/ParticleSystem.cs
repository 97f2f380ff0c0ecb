using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// Short-lived sprites: rain, snow, dust. They spawn in a box around the object, move independently and fade out. Rotating or mirroring the
/// object does the same to each sprite.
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

    /// <summary>Each particle shows one of them, or all in turn if it <see cref="IsFlipbook"/>.</summary>
    public IReadOnlyList<Sprite> Frames { get; set; } = [];

    public bool IsFlipbook { get; set; }

    /// <summary>Particles per second.</summary>
    public float Rate { get; set; }

    /// <summary>While false it goes on playing, but adds no particles.</summary>
    public bool IsEmitting { get; set; } = true;

    /// <summary>How long it emits, in seconds; 0 emits until <see cref="Stop"/>.</summary>
    public float Duration { get; set; }

    /// <summary>Width and height of the spawn box.</summary>
    public Vector2 Box { get; set; }

    /// <summary>
    /// The wrap-around area, relative to the object: a particle that leaves on one side re-enters on the other. Empty disables wrapping.
    /// </summary>
    public Rect SpawnArea { get; set; }

    /// <summary>The range of initial velocities, in units per second.</summary>
    public (Vector2 From, Vector2 To) Velocity { get; set; }

    /// <summary>Seconds.</summary>
    public (float Min, float Max) Life { get; set; } = (1, 1);

    public (float Min, float Max) Size { get; set; } = (1, 1);

    /// <summary>The fraction of its lifetime that a particle takes to fade in, and again to fade out.</summary>
    public float Fading { get; set; }

    /// <summary>The colour of new particles.</summary>
    public Colour StartColour { get; set; } = Colour.White;

    /// <summary>Whether it is emitting.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Whether it is emitting or still has live particles.</summary>
    public bool IsAlive => IsPlaying || _count > 0;

    public int Count => _count;

    public override Rect Area => _area;

    public void Play()
    {
        if (!IsPlaying)
            _due = _played = 0;
        IsPlaying = true;
    }

    /// <summary>Stops emitting; existing particles live on.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear() => _count = 0;

    /// <summary>Emits one particle at this position, even when not playing.</summary>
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
        // Interpolate between ticks.
        float late = (1 - SceneRenderer.Blend) * _step;
        Matrix3x2 turn = place with { Translation = Vector2.Zero };
        Rect view = list.View.Grow(Reach());
        for (int i = 0; i < _count; i++)
        {
            ref Particle particle = ref _particles[i];
            Vector2 at = particle.Place - particle.Velocity * late;
            if (!view.Contains(at))
                continue;
            int frame = IsFlipbook ? Math.Min((int)(particle.Age / particle.Life * Frames.Count), Frames.Count - 1) : particle.Frame;
            Colour colour = particle.Colour.WithAlpha(particle.Colour.A * Strength(particle));
            list.Sprite(Frames[frame], turn * new Matrix3x2(particle.Size, 0, 0, particle.Size, at.X, at.Y), colour.Packed);
        }
    }

    private void Emit()
    {
        _due += IsEmitting ? Rate * _step : 0;
        _played += _step;
        Vector3 centre = Transform.Position;
        for (; _due >= 1; _due--)
        {
            Emit(new Vector2(centre.X, centre.Y) + Between(-Box / 2, Box / 2));
            // Spread the spawn times over the tick, so that particles don't form rows.
            if (_count > 0)
                _particles[_count - 1].Place += _particles[_count - 1].Velocity * (_step * RandomSource.Looks.NextSingle());
        }

        if (Duration > 0 && _played >= Duration)
            Stop();
    }

    private void Move()
    {
        Vector2 corner = new Vector2(Transform.Position.X, Transform.Position.Y) + SpawnArea.Min;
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
            if (SpawnArea.Width > 0)
                particle.Place -= SpawnArea.Size * Floor((particle.Place - corner) / SpawnArea.Size);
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
        {
            min = Vector2.Min(min, _particles[i].Place);
            max = Vector2.Max(max, _particles[i].Place);
        }
        _area = Rect.FromCorners(min, max).Grow(Reach());
    }

    /// <summary>The furthest that any sprite extends from its particle's position.</summary>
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
