using TileMap;

namespace Game.Tests.WorldMap;

public sealed class FMapTests
{
    [Fact]
    public void A_map_survives_a_write_and_read_round_trip()
    {
        var deck = new FMapContent
        {
            Blocking = FMapBlock.Blocked,
            Material = FMapMaterial.Deck,
            MoveCost = 40,
            Spawn = FMapSpawn.Insect,
            Redirector = FMapRedirector.eMatching_Material,
        };
        Assert.Equal(0x02012811u, FMapFileType.FMapV4.FmapContentToUint(deck));
        var front = new ContentBlock(3, 4, 2, 3, new FMapContent?[2, 3]);
        front.Content[1, 2] = deck;
        var back = new ContentBlock(0, 0, 1, 1, new FMapContent?[,] { { new FMapContent { Material = FMapMaterial.Grass } } });

        var file = new MemoryStream();
        FMapFileType.Write(file, [front, back]);
        ContentBlock[] read = FMapFileType.Read(file.ToArray(), isCMap: false);

        Assert.Equal(2, read.Length);
        Assert.Equal((3, 4, 2, 3), (read[0].ImageX, read[0].ImageY, read[0].Width, read[0].Height));
        Assert.Equal(front.Content.Cast<FMapContent?>(), read[0].Content.Cast<FMapContent?>());
        Assert.Equal(deck, read[0].FlipX().Content[0, 2]);
        Assert.Equal(FMapMaterial.Grass, read[1].Content[0, 0]!.Material);
        Assert.NotNull(FMapFileType.Read(file.ToArray(), isCMap: true)[0].Content[0, 0]);
    }

    [Fact]
    public void Cells_of_the_older_version_can_still_be_read()
    {
        FMapContent full = FMapFileType.FMapV3.UintToFmapContent(0xFF000000, isCmap: false)!;
        Assert.Equal((15, 15), ((int)full.Redirector, (int)full.Spawn));
        Assert.Equal(
            1u,
            FMapFileType.FMapV3.FmapContentToUint(new FMapContent { Blocking = FMapBlock.Blocked, Material = FMapMaterial.Rock }));
    }

    [Fact]
    public void Other_files_are_refused() =>
        Assert.Throws<InvalidDataException>(() => FMapFileType.Read("no map of ours at all"u8.ToArray(), isCMap: false));
}
