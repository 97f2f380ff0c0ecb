namespace ContentBuilder.Sounds.Synthesis;

/// <summary>A part of a spoken sound. Formants and pitch are in hertz; 0 takes those of the next segment.</summary>
internal sealed record Segment(
    double Formant1, double Formant2, double Formant3, double Voice, double Breath, double Hiss, double HissPitch, double Seconds)
{
    /// <param name="row">The values as "speech.json" lists them.</param>
    public static Segment Read(double[] row) => new(row[0], row[1], row[2], row[3], row[4], row[5], row[6], row[7]);

    /// <summary>"h" and plosives take the formants of the vowel that follows.</summary>
    public Segment Before(Segment next) => this with
    {
        Formant1 = Formant1 == 0 ? next.Formant1 : Formant1,
        Formant2 = Formant2 == 0 ? next.Formant2 : Formant2,
        Formant3 = Formant3 == 0 ? next.Formant3 : Formant3,
        HissPitch = HissPitch == 0 ? next.HissPitch : HissPitch,
    };
}
