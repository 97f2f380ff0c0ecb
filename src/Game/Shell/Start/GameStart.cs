using Engine;
using Utilities;

/// <summary>Initializes what every scene relies on, then opens the first scene.</summary>
public static class GameStart
{
    public static void Run()
    {
        PerformanceTracking.HandlePreLoad();
        AssetBundleManager.ContentRoot = MachineSettings.Current.ContentRoot;
        ReadTexts();
        ShellScenes.Register();
        Scenes.Load(GameSceneNames.Loading);
    }

    /// <summary>
    /// The first prompts appear before the bundles load, so texts are stored outside them as plain tables, one per language.
    /// </summary>
    private static void ReadTexts()
    {
        string folder = Path.Combine(AssetBundleManager.LocalFolder, "texts");
        try
        {
            foreach (string table in Directory.GetFiles(folder, "*.tsv"))
                Texts.AddTable(Path.GetFileNameWithoutExtension(table), File.ReadAllText(table));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error, $"The texts in {folder} can't be read, so their keys are shown");
        }
    }
}
