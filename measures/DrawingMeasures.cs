using System.Collections;
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Engine.Window;
using Hearthvale.Character;
using Raylib_cs;
using Camera = Engine.Drawing.Camera;
using Rectangle = Raylib_cs.Rectangle;
using Transform = Engine.Transform;

namespace Measures;

/// <summary>A busy picture of the game, and the same quads by plain calls of the library that opened the window.</summary>
internal static class DrawingMeasures
{
    private const int Sprites = 1500, Figures = 30, Parts = 25, Quads = 300, Labels = 200, Size = 52;
    private const string Words = "Grandpa has tea";

    private static readonly string[] s_things = ["BedPineDouble", "BedOakDouble", "CouchCorduroy", "CouchCornerMoss", "KidsBedPlain"];

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        World.Clear();
        using GameWindow window = GameWindow.Open(new GameOptions(), out string problem) ?? throw new InvalidOperationException(problem);
        Load("Persons");
        Load("furniture");
        Load("interface");
        Load("icons");
        Camera camera = new SceneObject("camera").Add<Camera>();
        camera.OrthographicSize = 360;
        camera.Background = Colour.Parse("#A6CF78");
        Sprite[] pictures = [.. s_things.Select(Picture)];
        for (int i = 0; i < Sprites; i++)
            Place(pictures[i % pictures.Length], PlaceOf(i));
        for (int i = 0; i < Figures; i++)
            Walk(i);
        World.Compose(Interface);

        Texture2D[] pages = [.. Enumerable.Range(0, 4).Select(_ => Page())];
        TexturePages.IsImmediate = true;
        Frame(window);
        TexturePages.IsImmediate = false;
        yield return ($"a picture of {Sprites:N0} sprites, {Figures} figures, {Quads} quads and {Labels} labels / the same with bare calls",
            Yardstick.Ratio(() => Frame(window), () => Bare(pages), 31), 1.2);
        World.Clear();
    }

    private static void Frame(GameWindow window)
    {
        World.Tick(1 / 30f);
        SceneRenderer.Step();
        window.Draw(1);
    }

    private static Vector2 PlaceOf(int i) => new(i * 61 % 1280 - 640, i * 37 % 720 - 360);

    private static void Place(Sprite picture, Vector2 place)
    {
        SpriteRenderer renderer = new SceneObject("thing").Add<SpriteRenderer>();
        renderer.Sprite = picture;
        renderer.Transform.Position = new Vector3(place, place.Y);
        float size = Size / MathF.Sqrt(picture.Full.Width * picture.Full.Height);
        renderer.Transform.LocalScale = new Vector3(size, size, 1);
    }

    private static void Walk(int number)
    {
        Transform place = new SceneObject("walker").Transform;
        place.Position = new Vector3(PlaceOf(number * 50), -500);
        PeepAnimationController rig = CharacterFigures.AddPeep(place, (VillagerGender)(number % 2));
        rig.Owner.Get<PeepAppearanceController>()!.SetSkin(number + 1, number + 1, number / 30f, VillagerGender.none);
        rig.SetDirection(new Vector2(1, -1));
        rig.Speed = 0.5f;
    }

    private static void Interface()
    {
        Canvas canvas = Kit.Canvas("Busy", "UI");
        for (int i = 0; i < Quads; i++)
            canvas.With(Kit.Picture("coin").At(i % 30 * 42, i / 30 * 70, 30, 30));
        for (int i = 0; i < Labels; i++)
            canvas.With(Kit.Text(Words, 14).At(i % 10 * 126, i / 10 * 35, 124, 20));
    }

    private static void Bare(Texture2D[] pages)
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.SkyBlue);
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        for (int i = 0; i < Sprites; i++)
            Draw(pages, i, PlaceOf(i), Size, Size);
        for (int i = 0; i < Figures * Parts; i++)
            Draw(pages, i / Parts, PlaceOf(i / Parts * 50) + new Vector2(0, i % Parts * 4), 18, 18);
        for (int i = 0; i < Quads; i++)
            Draw(pages, 0, new Vector2(i % 30 * 42 - 640, i / 30 * 70 - 360), 30, 30);
        Raylib.EndBlendMode();
        for (int i = 0; i < Labels; i++)
            Raylib.DrawTextEx(Raylib.GetFontDefault(), Words, new Vector2(i % 10 * 126, i / 10 * 35), 14, 1, Color.White);
        Raylib.EndDrawing();
    }

    private static void Draw(Texture2D[] pages, int number, Vector2 place, float width, float height) => Raylib.DrawTexturePro(
        pages[number % pages.Length], new Rectangle(number * 64 % 1900, number * 97 % 1900, width, height),
        new Rectangle(place.X + 640, place.Y + 360, width, height), Vector2.Zero, 0, Color.White);

    private static Texture2D Page()
    {
        Raylib_cs.Image picture = Raylib.GenImageChecked(2048, 2048, 16, 16, Color.Orange, new Color(40, 30, 60, 200));
        Texture2D page = Raylib.LoadTextureFromImage(picture);
        Raylib.UnloadImage(picture);
        Raylib.SetTextureFilter(page, TextureFilter.Bilinear);
        return page;
    }

    private static Sprite Picture(string name) =>
        AssetBundleManager.GetAsset(name, typeof(Sprite)) as Sprite ?? throw new InvalidOperationException($"There is no picture {name}.");

    private static void Load(string bundle)
    {
        Finish(AssetBundleManager._DownloadPathAssetBundle());
        Finish(AssetBundleManager._DownloadAssetBundle(bundle));
    }

    private static void Finish(IEnumerator steps)
    {
        while (steps.MoveNext())
        {
        }
    }
}
