using System.Runtime.InteropServices;
using System.Text;

namespace TileMap;

/// <summary>Reads and writes maps of cells: the floor of a scene, or the footprints of rooms and furniture.</summary>
public static partial class FMapFileType
{
    private const int HeaderSize = 16;
    private const uint SignatureV3 = 0x33504D46, SignatureV4 = 0x34504D46;

    /// <param name="isCMap">True for a scene's floor, where empty cells are kept; in footprints they leave the floor unchanged.</param>
    public static ContentBlock[] Read(byte[] bytes, bool isCMap) => Read(new MemoryStream(bytes), isCMap);

    /// <inheritdoc cref="Read(byte[], bool)"/>
    /// <exception cref="InvalidDataException">The stream isn't a valid map file.</exception>
    public static ContentBlock[] Read(Stream inputStream, bool isCMap)
    {
        using var reader = new BinaryReader(inputStream);
        ContentHeader header = ReadHeader(inputStream);
        Func<uint, bool, FMapContent?> decode = header.Signature switch
        {
            SignatureV3 => FMapV3.UintToFmapContent,
            SignatureV4 => FMapV4.UintToFmapContent,
            _ => throw new InvalidDataException("File is not a FMap, or is a unsupported version"),
        };

        var known = new Dictionary<uint, FMapContent?>();
        var blocks = new ContentBlock[header.BlockCount];
        for (int i = 0; i < blocks.Length; i++)
            ReadBlock(out blocks[i], reader, value =>
            {
                if (!known.TryGetValue(value, out FMapContent? content))
                    known[value] = content = decode(value, isCMap);
                return content;
            });
        return blocks;
    }

    public static ContentHeader ReadHeader(Stream inputStream)
    {
        byte[] bytes = new byte[HeaderSize];
        inputStream.ReadExactly(bytes);
        return BytesToStruct<ContentHeader>(bytes);
    }

    public static void ReadBlock(out ContentBlock block, BinaryReader br, Func<uint, FMapContent?> reader)
    {
        int imageX = br.ReadInt32(), imageY = br.ReadInt32(), width = br.ReadInt32(), height = br.ReadInt32();
        if (width < 0 || height < 0 || (long)width * height > 1 << 24)
            throw new InvalidDataException($"A map of {width} x {height} cells can't be right.");
        if (width * height == 0)
            imageX = imageY = 0;

        var content = new FMapContent?[width, height];
        for (int y = height - 1; y >= 0; y--)
            for (int x = 0; x < width; x++)
                content[x, y] = reader(br.ReadUInt32());
        block = new ContentBlock(imageX, imageY, width, height, content);
    }

    /// <param name="blocks">One block, or two if the object's back differs from its front.</param>
    public static void Write(Stream outputStream, ContentBlock[] blocks)
    {
        uint size = HeaderSize + GetBlockSize(blocks[0]), second = 0;
        if (blocks.Length > 1)
        {
            second = size;
            size += GetBlockSize(blocks[1]);
        }

        using var writer = new BinaryWriter(outputStream);
        writer.Write(StructToBytes(new ContentHeader(size, HeaderSize, second, SignatureV4)));
        foreach (ContentBlock block in blocks)
            WriteBlock(block, writer);
    }

    public static void WriteBlock(ContentBlock block, BinaryWriter bw)
    {
        bw.Write(block.ImageX);
        bw.Write(block.ImageY);
        bw.Write(block.Width);
        bw.Write(block.Height);
        for (int y = block.Height - 1; y >= 0; y--)
            for (int x = 0; x < block.Width; x++)
                bw.Write(FMapV4.FmapContentToUint(block.Content[x, y]));
    }

    /// <summary>Bytes that the block takes in a file.</summary>
    public static uint GetBlockSize(ContentBlock block) => (uint)(block.Width * block.Height * sizeof(uint) + HeaderSize);

    internal static T BytesToStruct<T>(byte[] bytes) where T : struct => MemoryMarshal.Read<T>(bytes);

    internal static byte[] StructToBytes<T>(T value) where T : struct =>
        MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value)).ToArray();

    /// <summary>The first sixteen bytes of a file, in their order.</summary>
    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    public readonly record struct ContentHeader
    {
        public readonly uint Signature;
        public readonly uint Size;
        public readonly uint Block1Offset;
        public readonly uint Block2Offset;

        public ContentHeader(uint size, uint block1Offset, uint block2Offset, uint signature)
        {
            Signature = signature;
            Size = size;
            Block1Offset = block1Offset;
            Block2Offset = block2Offset;
        }

        public int BlockCount => Block2Offset > Block1Offset ? 2 : 1;

        public string SignatureString => Encoding.ASCII.GetString(BitConverter.GetBytes(Signature));
    }
}
