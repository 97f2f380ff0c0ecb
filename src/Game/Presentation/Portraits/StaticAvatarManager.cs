using System.Collections;
using System.Text.RegularExpressions;
using Engine;
using Engine.Drawing;

namespace Hearthvale.Character;

/// <summary>
/// Portraits of persons, babies, pets and clothes. Each is rendered once from an off-screen figure, cached as a file and looked up by key.
/// Without a manager in the scene there are no portraits, but calls don't fail.
/// </summary>
public sealed partial class StaticAvatarManager : Singleton<StaticAvatarManager>
{
    private const string LocalTextureVersionKey = "SAM_LocalTextureVersion";
    private const int LocalTextureVersion = 5;

    /// <summary>World units between one figure and the next.</summary>
    private const float OffsetAmount = 100;

    private const string PeepTexturesFolder = "PeepTextures";
    private const string OutfitTexturesFolder = "Outfits";
    private const string BabyTexturesFolder = "BabyTextures";
    private const string PetTexturesFolder = "PetTextures";

    /// <summary>All that hold portraits, in the data folder.</summary>
    internal static readonly string[] Folders = [PeepTexturesFolder, OutfitTexturesFolder, BabyTexturesFolder, PetTexturesFolder];

    /// <summary>Far from everything that the game's own cameras see.</summary>
    private const float FarAway = -20_000;

    /// <summary>Frames to wait for a new figure to take its pose.</summary>
    private const int PoseFrames = 3;

    private static int s_lastCapture;

    private readonly BodyDirection _bodyDirection = BodyDirection.SouthEast;
    private readonly LookDirection _lookDirection = LookDirection.Southeast;
    private readonly Dictionary<string, Sprite> _cachedTextures = [];
    private readonly Dictionary<string, Sprite> _cachedBabyTextures = [];
    private readonly Dictionary<string, Sprite> _cachedPetTextures = [];
    private CaptureBabyToTexture _babyRTT = null!;
    private Transform _container = null!;
    private int _numPreviewsCreated;

    static StaticAvatarManager() => Statics.OnReset(static () => OnTextureUpdated = null);

    /// <summary>Raised with a portrait's key after it was written.</summary>
    public static event Action<string>? OnTextureUpdated;

    protected override void OnWake()
    {
        BecomeInstance();
        _container = new SceneObject("StaticAvatarContainer", Transform).Transform;
        _container.LocalPosition = new System.Numerics.Vector3(FarAway, FarAway, 0);
        _babyRTT = CaptureBabyToTexture.Create(_container);
        foreach (string folder in Folders)
            Directory.CreateDirectory(FolderOf(folder));
    }

    protected override void OnStart()
    {
        if (VillagerManager.IsReady)
            HandleVillagersReady();
        else
            EventManager.Game.VillagersReady += HandleVillagersReady;
    }

    protected override void OnDisabled()
    {
        // Figures still waiting for a capture would otherwise be left behind.
        StopAllRoutines();
        foreach (Transform figure in _container.Children.ToArray())
            if (figure != _babyRTT.Transform)
                World.Destroy(figure.Owner);
    }

    protected override void OnRemoved()
    {
        EventManager.Game.VillagersReady -= HandleVillagersReady;
    }

    private void HandleVillagersReady()
    {
        EventManager.Game.VillagersReady -= HandleVillagersReady;
        OrphanTextureCleanup();
        StartRoutine(CreateMissingTextures());
    }

    private static string FolderOf(string folder) => Path.Combine(DataFolders.Data, folder);

    private static string FileOf(string folder, string key) => Path.Combine(FolderOf(folder), key + ".png");

    /// <summary>Keys become file names, and some are untrusted input.</summary>
    private static string KeyOrNew(string? key) => key is not null && SafeKey().IsMatch(key) ? key : Guid.NewGuid().ToString();

    [GeneratedRegex("^[A-Za-z0-9_-]{1,120}$")]
    private static partial Regex SafeKey();

    private static Sprite? Find(Dictionary<string, Sprite> known, string folder, string? key)
    {
        if (key is null || !SafeKey().IsMatch(key))
            return null;
        if (known.TryGetValue(key, out Sprite? picture))
            return picture;
        if (PortraitCapture.Load(FileOf(folder, key)) is { } loaded)
            known[key] = picture = loaded;
        return picture;
    }

    private static void Keep(Dictionary<string, Sprite> known, string key, Sprite picture)
    {
        if (known.TryGetValue(key, out Sprite? old) && old != picture)
            old.Release();
        known[key] = picture;
    }

    private static Sprite? Whole(Sprite? picture, float pixelsPerUnit = 1) =>
        picture?.Part(new Rect(0, 0, picture.Full.Width, picture.Full.Height), new System.Numerics.Vector2(0.5f), pixelsPerUnit);

    private Transform NextPlace(Transform figure)
    {
        figure.LocalPosition = new System.Numerics.Vector3(0, OffsetAmount * _numPreviewsCreated++, 0);
        return figure;
    }

    /// <summary>Captures once the figure is posed and its textures are loaded; at most one capture per frame.</summary>
    private IEnumerator Capture(PortraitModel model, Sprite into, string? file)
    {
        for (int i = 0; i < PoseFrames || !model.IsReady; i++)
            yield return null;
        while (s_lastCapture == Clock.Frame)
            yield return null;
        s_lastCapture = Clock.Frame;
        model.Capture.DumpTextureInPlace(file, into);
        yield return PortraitCapture.WhenWritten(file);
    }

    private IEnumerator CaptureOnce(PortraitModel model, Sprite into, string? file, Action? whenWritten)
    {
        yield return Capture(model, into, file);
        World.Destroy(model.Owner);
        whenWritten?.Invoke();
    }
}
