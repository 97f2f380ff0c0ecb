using CheatsMenu.Attributes;
using Engine;
using Engine.Drawing;

namespace Hearthvale.House;

/// <summary>Tracks day and night, and all lights with their wall switches.</summary>
public sealed partial class LightSourceManager : Singleton<LightSourceManager>
{
    public List<LightSource> _lightSources = [];

    private readonly Dictionary<LightSourceSwitch, HashSet<LightSource>> _switches =
        Enum.GetValues<LightSourceSwitch>().Where(s => s != LightSourceSwitch.None).ToDictionary(s => s, _ => new HashSet<LightSource>());

    private FullScreenFx _fullScreenFx = null!;
    private bool _updateScheduled, _isNight;

    static LightSourceManager() => Statics.OnReset(() => OnLightSourceModified = null);

    /// <summary>Raised with whether it is night now.</summary>
    public event Action<bool>? OnNightChanged;

    /// <summary>Lights were added, removed or moved. Raised at most once per frame.</summary>
    public static event Action? OnLightSourceModified;

    public static bool IsNight => Present is { _isNight: true };

    /// <summary>The lights that shine, in the order in which they were switched on.</summary>
    public IReadOnlyList<LightSource> LightSources => _lightSources;

    private Atmosphere Screen => _fullScreenFx.ScreenMaterial;

    public void RegisterLightSource(LightSource source)
    {
        _lightSources.Add(source);
        ForceUpdate();
    }

    public void DeregisterLightSource(LightSource source)
    {
        if (_lightSources.Remove(source))
            ForceUpdate();
    }

    public void RegisterToSwitch(LightSourceSwitch sourceSwitch, LightSource source)
    {
        _switches[LightSourceSwitch.All].Add(source);
        _switches.GetValueOrDefault(sourceSwitch)?.Add(source);
    }

    public void DeregisterToSwitch(LightSourceSwitch sourceSwitch, LightSource source)
    {
        _switches[LightSourceSwitch.All].Remove(source);
        _switches.GetValueOrDefault(sourceSwitch)?.Remove(source);
    }

    public void ForceUpdate() => _updateScheduled = true;

    /// <summary>The number of lit lamps; 0 by day.</summary>
    public int GetLightSourceCount() => _isNight ? _lightSources.Count : 0;

    /// <returns><see cref="LightSourceSwitch.None"/> when there is no such switch.</returns>
    public static LightSourceSwitch StringToSwitchValue(string str) =>
        Enum.GetValues<LightSourceSwitch>().FirstOrDefault(s => s.ToString().Equals(str, StringComparison.OrdinalIgnoreCase));

    public void SetSwitchActive(string sourceSwitch, bool value) => SetSwitchActive(StringToSwitchValue(sourceSwitch), value);

    public void SetSwitchActive(LightSourceSwitch sourceSwitch, bool value) => SetLights(sourceSwitch, _ => value);

    public void ToggleSwitch(string sourceSwitch) => ToggleSwitch(StringToSwitchValue(sourceSwitch));

    public void ToggleSwitch(LightSourceSwitch sourceSwitch) => SetLights(sourceSwitch, light => !light.Enabled);

    [Cheat("Toggle light switch", "Light")]
    public static void ToggleLightSwitchCheat(LightSourceSwitch sourceSwitch) => Present?.ToggleSwitch(sourceSwitch);

    protected override void OnWake()
    {
        BecomeInstance();
        _fullScreenFx = FullScreenFx.Instance;
    }

    protected override void OnLateFrame()
    {
        if (!_updateScheduled)
            return;
        _updateScheduled = false;
        OnLightSourceModified?.Invoke();
    }

    private void SetLights(LightSourceSwitch sourceSwitch, Func<LightSource, bool> isOn)
    {
        foreach (LightSource light in _switches.GetValueOrDefault(sourceSwitch)?.ToList() ?? [])
            light.Enabled = isOn(light);
    }
}
