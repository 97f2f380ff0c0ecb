using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Rigs;
using Hearthvale.Character;
using Window.Tests.Screens;

namespace Window.Tests.Figures;

public sealed class FigureTests : ScreenWindow
{
    [Fact]
    public void Parade_of_all_ages_and_breeds_by_day_and_by_night()
    {
        new SceneObject("AssetLoader").Add<AssetLoader>();
        CharacterTemplates.Register();
        Camera.Main!.OrthographicSize = 360;
        Parade.Build();
        Tick(0.9f);
        Photograph("parade");
        Camera.Main.Atmosphere = new Atmosphere { Night = Colour.Parse("#7480C6") };
        Photograph("parade-night");
        Assert.Empty(Faults());
    }

    /// <summary>Every clip, at six moments: what is drawn hangs together.</summary>
    [Fact]
    public void No_clip_loses_a_limb()
    {
        new SceneObject("AssetLoader").Add<AssetLoader>();
        CharacterTemplates.Register();
        AbstractAnimationController[] rigs =
        [
            CharacterFigures.AddPeep(new SceneObject("person").Transform, VillagerGender.male),
            .. AssetLoader.GetAsset<PetBreedsList>("PetBreedList", null)!.PetBreedMap.Values.DistinctBy(breed => breed.Type)
                .Select(breed => CharacterFigures.AddPet(new SceneObject(breed.BreedName).Transform, breed)),
        ];
        rigs[0].Owner.Get<PeepAppearanceController>()!.SetSkin(3, 3, 0.5f, VillagerGender.none);
        Assert.Empty(rigs.SelectMany(TornClips));
    }

    private static IEnumerable<string> TornClips(AbstractAnimationController rig)
    {
        const int Moments = 6, Size = 160;
        Camera camera = new SceneObject("eye").Add<Camera>();
        using var picture = new RenderTarget("figure", Size, Size);
        camera.Enabled = false;
        camera.Background = Colour.Clear;
        camera.Subject = rig.Transform.Parent;
        camera.Target = picture;
        camera.OrthographicSize = 85;
        camera.Transform.Position = new Vector3(0, 45, 0);
        Figure figure = rig.Skeleton;
        figure.SetSlotAlpha(figure.Rig.FindSlot("Shadow"), 0);
        rig.Animator.Enabled = false;
        foreach (AnimationClip clip in figure.Rig.Clips)
        {
            figure.Play(clip);
            for (int i = 0; i < Moments; i++)
            {
                figure.Advance(clip.Length / Moments);
                camera.Render();
                if (CountPieces(picture.Read(), Size) != 1)
                    yield return $"{figure.Rig.Name}: {clip.Name} at {figure.Time:0.00} s";
            }
        }
    }

    /// <summary>How many patches of colour there are that don't touch each other.</summary>
    private static int CountPieces(byte[] pixels, int size)
    {
        int pieces = 0;
        var open = new Stack<int>();
        for (int i = 0; i < size * size; i++)
        {
            if (pixels[i * 4 + 3] < 60)
                continue;
            pieces++;
            open.Push(i);
            while (open.TryPop(out int at))
            {
                if (at < 0 || at >= size * size || pixels[at * 4 + 3] < 60)
                    continue;
                pixels[at * 4 + 3] = 0;
                open.Push(at - size);
                open.Push(at + size);
                if (at % size > 0)
                    open.Push(at - 1);
                if (at % size < size - 1)
                    open.Push(at + 1);
            }
        }

        return pieces;
    }
}
