/*
 * Turns rigs and lists of skins into byte arrays and back. Both kinds share one layout: the
 * version, a table of sprite names, a table of attachments that refer to those names by index,
 * then the body, which refers to attachments by index. When writing, the body is produced first,
 * into a stream of its own, and fills the tables through a PictureWriter. When reading, Open
 * checks the version and rebuilds the attachments before the body is parsed. No field is tagged,
 * so each reader must consume exactly what its writer wrote, in the same order.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine.Rigs;

/// <summary>The file format of rigs and skins. The content build writes it, the game reads it.</summary>
public static class RigFile
{
    /// <summary>
    /// Shared by rigs and skins. Raise it whenever a field, its type or its position changes,
    /// including the fields of structs that WriteValues copies whole: old data would otherwise be
    /// parsed at the wrong offsets.
    /// </summary>
    private const int Version = 4;

    /// <summary>
    /// The lambda doesn't run here but inside the private Write, which saves the tables afterwards.
    /// Its statements set the order in which ReadRig must read.
    /// </summary>
    public static byte[] Write(Rig rig)
    {
        var pictures = new PictureWriter();
        return Write(writer =>
        {
            writer.Write(rig.Name);
            writer.Write(rig.BackMirrorsPose);
            writer.Write(rig.Bones, bone =>
            {
                writer.Write(bone.Name);
                writer.Write(bone.Parent);
                writer.Write(bone.Front);
                writer.Write(bone.Back);
                writer.Write(bone.Axis);
                writer.Write(bone.IsLeg);
            });
            writer.Write(rig.Slots, writer.Write);
            writer.Write(rig.Parts, part =>
            {
                writer.Write(part.Name);
                writer.Write(part.Slot);
                writer.Write(part.Bone);
                writer.Write((byte)part.Paint);
            });
            writer.Write(rig.Variants, writer.Write);
            writer.Write(rig.Orders, order =>
            {
                writer.Write(order.Name);
                writer.Write(order.HeadFront, run => Write(writer, run));
                writer.Write(order.HeadBack, run => Write(writer, run));
            });
            writer.WriteValues(rig.Stances);
            writer.Write(rig.Layers, writer.Write);
            writer.Write(rig.HeadBone);
            writer.Write(rig.TorsoBone);
            writer.Write(rig.Clips, clip => Write(writer, clip, pictures));
        }, pictures);
    }

    /// <exception cref="InvalidDataException">The data comes from another version of the content build.</exception>
    public static Rig ReadRig(byte[] data)
    {
        using BinaryReader reader = Open(data, out Attachment[] pictures);
        // C# runs an object initializer from top to bottom and evaluates arguments from left to
        // right, so the order of these lines is the order of reading. Moving one, even just for
        // tidiness, breaks the match with Write. ReadArray fills its array at once, so nothing is
        // left to read when the reader is disposed of.
        return new Rig
        {
            Name = reader.ReadString(),
            BackMirrorsPose = reader.ReadBoolean(),
            Bones = reader.ReadArray(() => new Bone(
                reader.ReadString(),
                reader.ReadInt32(),
                reader.ReadVector(),
                reader.ReadVector(),
                reader.ReadSingle(),
                reader.ReadBoolean())),
            Slots = reader.ReadArray(reader.ReadString),
            Parts = reader.ReadArray(() => new Part(reader.ReadString(), reader.ReadInt32(), reader.ReadInt32(), (Paint)reader.ReadByte())),
            Variants = reader.ReadArray(reader.ReadString),
            Orders = reader.ReadArray(() => new DrawOrder(
                reader.ReadString(), reader.ReadArray(() => ReadRun(reader)), reader.ReadArray(() => ReadRun(reader)))),
            Stances = reader.ReadValues<Stance>(),
            Layers = reader.ReadArray(reader.ReadString),
            HeadBone = reader.ReadInt32(),
            TorsoBone = reader.ReadInt32(),
            Clips = reader.ReadArray(() => ReadClip(reader, pictures)),
        };
    }

    /// <summary>
    /// All skins of the list share one attachment table, so a picture that several of them use is
    /// stored once.
    /// </summary>
    public static byte[] Write(IReadOnlyList<Skin> skins)
    {
        var pictures = new PictureWriter();
        return Write(writer => writer.Write(skins, skin =>
        {
            writer.Write(skin.Name);
            writer.Write(skin.Stride);
            // The key is stored as Skin packs it, with the part from bit 9 up, the side in bit 8
            // and the variant below: part 3, back, variant 2 gives 1536 + 256 + 2 = 1794. Changing
            // that packing therefore changes the file format too. ToArray runs the query now,
            // which registers the pictures before the tables are saved.
            writer.WriteValues(skin.Pictures.Select(pair => new Entry(pair.Key, pictures.IndexOf(pair.Value))).ToArray());
        }), pictures);
    }

    /// <exception cref="InvalidDataException">The data comes from another version of the content build.</exception>
    public static Skin[] ReadSkins(byte[] data)
    {
        using BinaryReader reader = Open(data, out Attachment[] pictures);
        return reader.ReadArray(() =>
        {
            var skin = new Skin(reader.ReadString()) { Stride = reader.ReadSingle() };
            // The packed key goes back in unchanged, through the overload of Set that takes a
            // complete key.
            foreach (Entry entry in reader.ReadValues<Entry>())
                skin.Set(entry.Key, pictures[entry.Picture]);
            return skin;
        });
    }

    private static void Write(BinaryWriter writer, Run run)
    {
        writer.WriteValues(run.Parts);
        writer.Write(run.Contact);
    }

    private static Run ReadRun(BinaryReader reader) => new(reader.ReadValues<int>(), reader.ReadSingle());

    /// <summary>
    /// Counterpart of ReadClip. Only the held objects in the phases need the picture table; the
    /// tracks refer to bones by index.
    /// </summary>
    private static void Write(BinaryWriter writer, AnimationClip clip, PictureWriter pictures)
    {
        writer.Write(clip.Name);
        writer.Write(clip.Length);
        writer.Write(clip.IsLoop);
        writer.Write(clip.Speed);
        writer.Write(clip.Rest);
        writer.Write((byte)clip.Legs);
        writer.WriteValues(clip.Posture);
        writer.Write(clip.SilentLayer);
        // Side and mirroring share one signed byte: front is 0, or 1 if mirrored, back is 2 or 3,
        // and -1 means that the clip has no look. ReadClip undoes this by division and remainder:
        // 3 / 2 = 1 is the back, and 3 % 2 = 1 is mirrored.
        writer.Write((sbyte)(clip.Look is { } look ? (int)look.Side * 2 + (look.IsMirrored ? 1 : 0) : -1));
        writer.Write(clip.Events, happening =>
        {
            writer.Write(happening.Time);
            writer.Write(happening.Name);
        });
        writer.Write(clip.Tracks, track =>
        {
            writer.Write(track.Bone);
            writer.Write((byte)track.Kind);
            writer.WriteValues(track.Keys);
        });
        writer.Write(clip.Phases, phase =>
        {
            writer.Write(phase.From);
            writer.Write((byte)phase.Side);
            writer.Write(phase.Order);
            writer.WriteValues(phase.Variants);
            writer.Write(phase.Holds, held =>
            {
                writer.Write(held.Part);
                writer.Write(held.Bone);
                writer.Write(pictures.IndexOf(held.Picture));
                writer.Write(held.At);
                writer.Write(held.Turn);
                writer.Write(held.InHand);
            });
        });
    }

    /// <summary>
    /// Must follow the order of the clip's Write, as the initializers run from top to bottom. Held
    /// pictures are looked up in the finished table, so clips that name the same index share one
    /// Attachment object.
    /// </summary>
    private static AnimationClip ReadClip(BinaryReader reader, Attachment[] pictures) => new()
    {
        Name = reader.ReadString(),
        Length = reader.ReadSingle(),
        IsLoop = reader.ReadBoolean(),
        Speed = reader.ReadSingle(),
        Rest = reader.ReadSingle(),
        Legs = (ClipLegs)reader.ReadByte(),
        Posture = reader.ReadValues<byte>(),
        SilentLayer = reader.ReadInt32(),
        Look = reader.ReadSByte() is var look and >= 0 ? new HeadFacing((Side)(look / 2), look % 2 == 1) : null,
        Events = reader.ReadArray(() => new ClipEvent(reader.ReadSingle(), reader.ReadString())),
        Tracks = reader.ReadArray(() => new Track(reader.ReadInt32(), (TrackKind)reader.ReadByte(), reader.ReadValues<ClipKey>())),
        Phases = reader.ReadArray(() => new Phase(
            reader.ReadSingle(), (Side)reader.ReadByte(), reader.ReadInt32(), reader.ReadValues<byte>(),
            reader.ReadArray(() => new Held(
                reader.ReadInt32(),
                reader.ReadInt32(),
                pictures[reader.ReadInt32()],
                reader.ReadVector(),
                reader.ReadSingle(),
                reader.ReadBoolean())))),
    };

    // The attachment table is complete only after the body is written, but must precede it in the file.
    private static byte[] Write(Action<BinaryWriter> body, PictureWriter pictures)
    {
        // The body runs here, before the tables are saved below. Disposing of each writer flushes
        // it before its stream is copied.
        using var rest = new MemoryStream();
        using (var writer = new BinaryWriter(rest, Encoding.UTF8, leaveOpen: true))
            body(writer);
        using var all = new MemoryStream();
        using (var writer = new BinaryWriter(all, Encoding.UTF8, leaveOpen: true))
        {
            writer.Write(Version);
            pictures.Save(writer);
            // Raw bytes without a length in front: the body simply runs to the end of the data.
            writer.Write(rest.ToArray());
        }

        return all.ToArray();
    }

    /// <summary>
    /// Leaves the reader at the first byte of the body. The caller owns it and disposes of it,
    /// which closes the stream as well.
    /// </summary>
    private static BinaryReader Open(byte[] data, out Attachment[] pictures)
    {
        var reader = new BinaryReader(new MemoryStream(data), Encoding.UTF8);
        // Checked before anything else is parsed, since the layout of what follows depends on it.
        if (reader.ReadInt32() != Version)
            throw new InvalidDataException("The figures were built by another version; build the content again.");
        string[] names = reader.ReadArray(reader.ReadString);
        // Each attachment takes three name indices, in the order in which Save writes them: Art,
        // Shell, Coat.
        pictures = reader.ReadArray(() => new Attachment(Name(), Name(), Name()));
        return reader;

        // Any negative index stands for a missing name; the writer uses -1.
        string? Name() => reader.ReadInt32() is var index and >= 0 ? names[index] : null;
    }

    /// <summary>
    /// The count comes first, so that ReadArray can allocate the exact size; an empty collection is
    /// just a zero.
    /// </summary>
    private static void Write<T>(this BinaryWriter writer, IReadOnlyCollection<T> items, Action<T> write)
    {
        writer.Write(items.Count);
        foreach (T item in items)
            write(item);
    }

    private static T[] ReadArray<T>(this BinaryReader reader, Func<T> read)
    {
        var items = new T[reader.ReadInt32()];
        for (int i = 0; i < items.Length; i++)
            items[i] = read();
        return items;
    }

    /// <summary>
    /// Copies the array's memory as it is, so the field order, sizes and byte order of T become the
    /// file format. The length counts elements, not bytes: three Entry values take 4 + 3 * 8 = 28
    /// bytes.
    /// </summary>
    private static void WriteValues<T>(this BinaryWriter writer, T[] values) where T : unmanaged
    {
        writer.Write(values.Length);
        writer.Write(MemoryMarshal.AsBytes<T>(values));
    }

    private static T[] ReadValues<T>(this BinaryReader reader) where T : unmanaged
    {
        var values = new T[reader.ReadInt32()];
        // Goes past the reader to its stream, which works because BinaryReader doesn't read ahead.
        // Data that ends too early throws an EndOfStreamException instead of leaving zeros.
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }

    private static void Write(this BinaryWriter writer, Vector2 vector)
    {
        writer.Write(vector.X);
        writer.Write(vector.Y);
    }

    private static Vector2 ReadVector(this BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle());

    private readonly record struct Entry(int Key, int Picture);

    /// <summary>Collects attachments and their sprite names, without duplicates.</summary>
    private sealed class PictureWriter
    {
        /// <summary>
        /// Maps each attachment to its position in _references; the dictionary's default equality
        /// decides what counts as a duplicate.
        /// </summary>
        private readonly Dictionary<Attachment, int> _pictures = [];
        private readonly Dictionary<string, int> _nameIndices = [];
        private readonly List<string> _names = [];
        private readonly List<(int Art, int Shell, int Coat)> _references = [];

        public int IndexOf(Attachment picture)
        {
            if (_pictures.TryGetValue(picture, out int index))
                return index;
            _references.Add((IndexOf(picture.Art), IndexOf(picture.Shell), IndexOf(picture.Coat)));
            // Count is read before the new entry goes in, so the first attachment gets 0, the same
            // as its position in _references. The two collections must grow together to keep this
            // true.
            return _pictures[picture] = _pictures.Count;
        }

        /// <summary>
        /// Call it only after the body has been written, as attachments registered later would be
        /// missing from the table. Names precede references because Open needs them to resolve the
        /// indices.
        /// </summary>
        public void Save(BinaryWriter writer)
        {
            writer.Write(_names, writer.Write);
            writer.Write(_references, reference =>
            {
                writer.Write(reference.Art);
                writer.Write(reference.Shell);
                writer.Write(reference.Coat);
            });
        }

        private int IndexOf(string? name)
        {
            if (name is null)
                return -1;
            if (_nameIndices.TryGetValue(name, out int index))
                return index;
            _names.Add(name);
            // The name is already in the list here, hence the minus one, unlike in the overload
            // for attachments.
            return _nameIndices[name] = _names.Count - 1;
        }
    }
}
