using Engine.Audio;
using Harness;
using Hearthvale.Weather;

namespace Measures;

/// <summary>What a loudspeaker would play at the resort, beside home.</summary>
internal static class SoundMeasures
{
    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using var game = new HeadlessGame();
        AudioMixer.Open(true);
        game.StartToMenu();
        Residents.Add("Ann Measured", VillagerGender.female, 30);
        Residents.SkipOpening();
        WeatherManager.WeatherCheat = EWeather.Sunny;
        game.EnterHouse();
        double home = Loudness(game);
        GameControlAccess.GoToHouse2();
        game.PlayUntil(static () => GameController.IsSecondHouse() && !HeadlessGame.IsBetweenScenes, seconds: 60);
        // Three decibels.
        yield return ("loudness of the resort in dry weather / of home", Loudness(game) / home, 1.4);
    }

    /// <summary>The root mean square of two minutes.</summary>
    private static double Loudness(HeadlessGame game)
    {
        float[] part = new float[2 * (int)(AudioMixer.Rate * game.Setup.FrameSeconds)];
        double sum = 0;
        int frames = 0;
        game.Ticked += Listen;
        game.Play(120);
        game.Ticked -= Listen;
        return Math.Sqrt(sum / frames);

        void Listen()
        {
            AudioMixer.Fill(part);
            sum += part.Average(static sample => sample * sample);
            frames++;
        }
    }
}
