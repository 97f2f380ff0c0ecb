/*
 * Measures how long this machine takes to create random strings and look them up in a list. A test
 * can be started by other code, by a cheat or from an input field, and each way leads to
 * InternalStartTest, which allows one run at a time. The work happens in the Test routine, which
 * hands the milliseconds to the callback, if there is one. Progress is logged only while m_output
 * is set.
 */
using System.Collections;
using System.Globalization;
using CheatsMenu.Attributes;
using Engine;
using Engine.Interface;

/// <summary>Times a fixed piece of work, to tell fast machines from slow ones.</summary>
public sealed class HQDetect : Component
{
    /// <param name="milliseconds">How long the work took.</param>
    public delegate void Result(double milliseconds);

    private static readonly SceneInstance<HQDetect> s_instance = new();

    private static HQDetect? Instance => s_instance.Value;

    public int m_strain = 100;
    public bool m_output;

    /// <summary>Where a tester types the amount of work.</summary>
    public InputField? m_strainInput;

    private bool m_running;
    private Result? m_result;

    /// <param name="strain">The work grows with its cube.</param>
    public static void StartTest(int strain, Result? result) => Instance?.InternalStartTest(strain, result);

    [Cheat("Time This Machine", "Performance", "100")]
    public static void StartTestCheat(int strain)
    {
        // Lets the cheat work where no instance exists yet. OnWake registers the new one, which
        // StartTest then looks up.
        if (Instance == null)
            new SceneObject("HQDetect").Add<HQDetect>().m_output = true;
        StartTest(strain, null);
    }

    public void StartSceneTest()
    {
        if (m_strainInput is not null && int.TryParse(m_strainInput.Text, CultureInfo.InvariantCulture, out int strain))
            InternalStartTest(strain, null);
    }

    public string RandomString(int size) => RandomController.GetString(size);

    public void Output(string text) => Log.Info(text);

    protected override void OnWake() => s_instance.Set(this);

    private void InternalStartTest(int strain, Result? result)
    {
        // A request during a run is dropped, and its callback is never called.
        if (m_running)
            return;
        m_strain = strain;
        m_running = true;
        m_result = result;
        StartRoutine(Test());
    }

    private IEnumerator Test()
    {
        Tell("Test starting...");
        // Prepared before the clock is read, so this part doesn't count towards the result.
        List<string> known = [.. Enumerable.Range(0, m_strain).Select(_ => RandomString(m_strain))];
        yield return null;

        Tell($"Test starting at: {Clock.LocalNow:T}");
        double start = Clock.SinceStart;
        var places = new List<int>(m_strain * m_strain);
        // A strain of 100 means 10,000 strings of 100 characters, so a million random characters,
        // and each string is compared with up to 100 known ones. The loop doesn't yield, so the
        // game stands still until it ends.
        for (int i = 0; i < m_strain * m_strain; i++)
            places.Add(known.IndexOf(RandomString(m_strain)));
        double milliseconds = (Clock.SinceStart - start) * 1000;

        Tell($"Test finished, Time: {milliseconds.ToString("0.0", CultureInfo.InvariantCulture)}ms");
        // Cleared before the callback, so that the callback can start another test.
        m_running = false;
        m_result?.Invoke(milliseconds);
    }

    private void Tell(string line)
    {
        if (m_output)
            Output(line);
    }
}
