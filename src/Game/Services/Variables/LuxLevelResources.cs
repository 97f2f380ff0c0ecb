/*
 * Turns one remote text into the list of luxury totals, indexed by level, and rebuilds it at each
 * update.
 */
using System.Globalization;
using Engine;

/// <summary>How much luxury each level needs.</summary>
public sealed class LuxLevelResources : RemoteRecord
{
    /// <summary>Comma-separated integers.</summary>
    public string levels = "";
    public List<int> luxLevels = [];

    public override void Define(RemoteVariables variables) =>
        Fill(variables.Define("LuxLevelResources_levels", "null"), value => levels = value);

    public override void Update()
    {
        base.Update();
        luxLevels = [];
        foreach (string level in levels.Split(','))
        {
            if (!int.TryParse(level, NumberStyles.Integer, CultureInfo.InvariantCulture, out int needed))
            {
                Log.Warning($"LuxLevelResources error \"{level}\" is no number");
                // Keeps the numbers before the bad one: "10,x,30" leaves 10. The default "null"
                // ends here too, with an empty list.
                return;
            }

            luxLevels.Add(needed);
        }
    }
}
